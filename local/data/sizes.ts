/*
 * Builds the size tables once, when the module loads, and hands them out by kind. Rows come from
 * lists of names or from number ranges with computed conversions; a loop then gives them ids and
 * positions. `sizesOf` returns the stored arrays themselves, so callers share them and must not
 * sort or change them in place.
 */
import type { LocalCountry, LocalSize, LocalSizeKind } from './types';

type SizeRow = { name: string; conversions?: Record<string, string> };

/**
 * Includes both ends: `range(36, 50, 2)` gives the 8 numbers from 36 to 50. Rounding keeps a
 * fractional step from losing the last one.
 */
const range = (from: number, to: number, step: number) =>
  Array.from({ length: Math.round((to - from) / step) + 1 }, (_, index) => from + index * step);

const plain = (names: string): SizeRow[] => names.split(' ').map((name) => ({ name }));

/**
 * Size 38 becomes US 2, UK 6, EU 34 and JP 7.
 */
const womenNumeric = range(36, 50, 2).map((size) => ({
  name: String(size),
  conversions: {
    US: String(size - 36),
    UK: String(size - 32),
    EU: String(size - 4),
    JP: String(size - 31),
  },
}));

const menNumeric = range(44, 58, 2).map((size) => ({
  name: String(size),
  conversions: { US: String(size - 10), UK: String(size - 10), EU: String(size), JP: String(size) },
}));

/**
 * `us`, `uk` and `jp` are what to subtract from the EU size. For women, 38.5 gives US 8.5, UK 5.5
 * and JP 25.5.
 */
const shoes = (from: number, to: number, us: number, uk: number, jp: number): SizeRow[] =>
  range(from, to, 0.5).map((size) => ({
    name: String(size),
    conversions: {
      US: String(size - us),
      UK: String(size - uk),
      EU: String(size),
      JP: String(size - jp),
    },
  }));

/**
 * The metric band grows by 5 for each step of 2, and Japan puts the cup first: 34B is EU 75B and
 * JP B75.
 */
const bras: SizeRow[] = [32, 34, 36, 38].flatMap((band, index) =>
  ['A', 'B', 'C', 'DD'].map((cup) => ({
    name: `${band}${cup}`,
    conversions: {
      US: `${band}${cup}`,
      UK: `${band}${cup}`,
      EU: `${70 + index * 5}${cup}`,
      JP: `${cup}${70 + index * 5}`,
    },
  })),
);

/** Each kind of sizes, with the size system that its names belong to. */
const SCALES: Record<LocalSizeKind, { system: string; sizes: SizeRow[] }> = {
  'one-size': { system: 'INT', sizes: plain('UNI') },
  letter: { system: 'INT', sizes: plain('XXS XS S M L XL XXL XXXL') },
  'double-letter': { system: 'INT', sizes: plain('XS/S S/M M/L L/XL') },
  'women-numeric': { system: 'IT', sizes: womenNumeric },
  'men-numeric': { system: 'IT', sizes: menNumeric },
  'women-shoe': { system: 'EU', sizes: shoes(35, 42, 30, 33, 13) },
  'men-shoe': { system: 'EU', sizes: shoes(39, 47, 33, 34, 15) },
  waist: { system: 'US', sizes: range(24, 38, 1).map((size) => ({ name: String(size) })) },
  bra: { system: 'US', sizes: bras },
  baby: { system: 'INT', sizes: plain('0-3M 3-6M 6-12M 12-18M 18-24M') },
  kids: { system: 'INT', sizes: plain('2A 3A 4A 5A 6A 8A 10A 12A') },
  toddler: { system: 'US', sizes: plain('2T 3T 4T 5T') },
  ring: { system: 'US', sizes: plain('5 6 7 8 9 10') },
};

const scales = new Map<LocalSizeKind, LocalSize[]>();
/**
 * One counter runs through all kinds in the order of `SCALES`: "UNI" gets 501, "XXS" 502. A size
 * inserted in the middle shifts the ids of those after it.
 */
let lastId = 500;
for (const [kind, { system, sizes }] of Object.entries(SCALES)) {
  scales.set(
    kind as LocalSizeKind,
    sizes.map(({ name, conversions = {} }, displayOrder) => {
      lastId += 1;
      return { id: lastId, name, system, conversions, displayOrder };
    }),
  );
}

export function sizesOf(kind: LocalSizeKind): LocalSize[] {
  return scales.get(kind) ?? [];
}

/** The size as customers in this country read it: "US 6", "M", or "IT 38" if there is no local name. */
export function sizeLabel(size: LocalSize, country: LocalCountry): string {
  if (Object.keys(size.conversions).length === 0) return size.name;
  const local = size.conversions[country.sizeSystem];
  // Conversions are strings, so the "0" of IT 36 still counts as a local name and gives "US 0".
  return local ? `${country.sizeSystem} ${local}` : `${size.system} ${size.name}`;
}
