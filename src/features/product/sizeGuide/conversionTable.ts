import type { SizeMatch } from '../../../data/sizes/sizeChart';

const MISSING = '-';

/** The first size system heads the columns; every other one is a row, filled up to their number. */
export const getConversionTable = ([first, ...others]: readonly SizeMatch[]) => {
  const toValues = (match: SizeMatch | undefined) =>
    (match?.sizes ?? []).map(({ value }) => value || MISSING);
  const header = toValues(first);
  return {
    header,
    rows: others.map((match) => {
      const values = toValues(match);
      const missing = Math.max(0, header.length - values.length);
      return { name: match.name, values: [...values, ...Array<string>(missing).fill(MISSING)] };
    }),
  };
};
