type Part = string | null | undefined;

/** The known ones of city, state and country, and the postal code, which is never split over two lines. */
export const toPlaceLine = (places: readonly Part[], postCode: Part): string =>
  [...places, postCode?.replaceAll(' ', '\u00a0')].filter(Boolean).join(', ');
