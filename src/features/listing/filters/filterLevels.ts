import type { FilterItem } from '../../../data/catalogue/listingParams';

/** Depth in the catalogue's tree, as the servers count it. */
export const ROOT_CATEGORY_LEVEL = 2;
export const ROOT_TAG_LEVEL = 5;

/**
 * Sizes are offered only for categories of this level or deeper, because shoes and rings have different
 * sizes.
 */
const MIN_CATEGORY_LEVEL_FOR_SIZES = 3;

type Levelled = Pick<FilterItem, 'level'>;

export const shouldDisplayMoreFilters = (
  categories: readonly Levelled[],
  lowestLevel: number,
): boolean => categories.some(({ level }) => Boolean(level) && Number(level) >= lowestLevel);

export const displaySizes = (categories: readonly Levelled[]): boolean =>
  shouldDisplayMoreFilters(categories, MIN_CATEGORY_LEVEL_FOR_SIZES);
