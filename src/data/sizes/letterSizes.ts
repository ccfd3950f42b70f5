import { UNI_SIZE } from './sortSizes';

/**
 * The catalogue's letter sizes, smallest first. Pairs such as "M/S" follow no rule: their order comes from
 * the catalogue's editors.
 */
const SORTED_LETTER_SIZES: readonly string[] = [
  ...[UNI_SIZE, 'ONE SIZE', 'XXXXXS', 'XXXXXS/XXXXS', 'XXXXS', 'XXXXS/XXXS', 'XXXS', 'XXXS/XXS'],
  ...['XXS/XXXS', 'XXS', 'XXS/XS', 'XS/XXS', 'XS', 'XS/S', 'S/SX', 'S', 'S/M', 'M/S', 'M', 'M/L'],
  ...['L/M', 'L', 'XL/L', 'L/XL', 'XL', 'XL/XXL', 'XXL/XL', 'XXL', 'XXXL/XXL', 'XXL/XXXL', 'XXXL'],
  ...['XXXL/XXXXL', 'XXXXL', 'XXXXL/XXXXXL', 'XXXXXL'],
];

export const INDEXES_OF_LETTER_SIZES: ReadonlyMap<string, number> = new Map(
  SORTED_LETTER_SIZES.map((size, index) => [size, index]),
);
