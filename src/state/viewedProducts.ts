const FEWEST_SHOWN = 4;
const MOST_SHOWN = 40;

/** A product that is viewed again moves to the end of the list, where the newest ones are. */
export const withViewedProduct = (
  viewed: readonly number[] | null,
  productId: number,
): number[] => [...(viewed ?? []).filter((id) => id !== productId), productId];

/** The products to show again, newest first. Empty if there are too few for a list. */
export const parseRecentlyViewedProductsIds = (
  viewed: readonly number[] | null | undefined,
): number[] => {
  const distinct = [...new Set(viewed)];
  return distinct.length < FEWEST_SHOWN
    ? []
    : distinct.reverse().filter(Boolean).slice(0, MOST_SHOWN);
};
