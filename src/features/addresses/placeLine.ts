type Part = string | null | undefined;

/**
 * City, state and country as far as they are known, and the postal code, which is never split over two lines.
 */
export const toPlaceLine = (places: readonly Part[], postCode: Part): string =>
  [...places, postCode?.replaceAll(' ', '\u00a0')].filter(Boolean).join(', ');
