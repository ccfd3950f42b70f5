import { precisionRound } from '../../base/numbers';
import type { Translate } from '../../i18n/localeSetup';

/** The units of length. Their values are the field names of `Length`. */
export enum EUnits {
  IN = 'inch',
  CM = 'cm',
}

/** A length in both units, as the shop's size charts give it. */
export type Length = { [Unit in EUnits]?: number | null };

const INCHES_PER_FOOT = 12;

export const convertInchesToFeet = (
  inches: number | null | undefined,
  t: Translate,
): string | undefined => {
  if (!inches) return undefined;
  // Rounded first, or 71.6 inches would become 5 feet and 12 inches.
  const whole = Math.round(inches);
  const rest = whole % INCHES_PER_FOOT;
  const feet = `${Math.trunc(whole / INCHES_PER_FOOT)}${t('measurements.feet')}`;
  return rest === 0 ? feet : `${feet} ${rest}${t('measurements.inches')}`;
};

export const convertValueToFixedDecimal = (
  centimetres: number | null | undefined,
  t: Translate,
): string | undefined =>
  centimetres
    ? `${precisionRound(centimetres, 1).toFixed(1)} ${t('measurements.centimeters')}`
    : undefined;

/** The text for a measurement of a garment or a model; undefined if it isn't known in this unit. */
export const formatLength = (length: Length, unit: EUnits, t: Translate): string | undefined => {
  if (unit === EUnits.CM) return convertValueToFixedDecimal(length.cm, t);
  return length.inch ? `${length.inch}${t('measurements.inches')}` : undefined;
};

const sizeNames = {
  height: 'sizeGuide.height',
  chest: 'sizeGuide.chest',
  shoulder: 'sizeGuide.shoulder',
  waist: 'sizeGuide.waist',
  hip: 'sizeGuide.hip',
  neck: 'sizeGuide.neck',
  sleeve: 'sizeGuide.sleeve',
  insideLeg: 'sizeGuide.insideLeg',
  outsideLeg: 'sizeGuide.outsideLeg',
} as const;

const isSizeName = (name: string): name is keyof typeof sizeNames => Object.hasOwn(sizeNames, name);

export const mapSizeNameToTranslation = (name: string, t: Translate): string =>
  isSizeName(name) ? t(sizeNames[name]) : '';

/**
 * The countries where heights are given in feet and inches, each with the languages in which this is usual.
 */
const imperialLanguages: ReadonlyMap<string, readonly string[]> = new Map([
  ['us', ['en']],
  ['ca', ['en', 'fr']],
]);

export const hasImperialSizes = (country: string): boolean =>
  imperialLanguages.has(country.toLowerCase());

export const isHeightInFeet = (country: string, language: string): boolean =>
  imperialLanguages.get(country.toLowerCase())?.includes(language) ?? false;
