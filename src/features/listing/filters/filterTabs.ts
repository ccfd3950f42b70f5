import type { FilterItem } from '../../../data/catalogue/listingParams';

export enum EFilterTabs {
  DESIGNERS = 'designers',
  CATEGORIES = 'categories',
  SIZES = 'sizes',
  COLORS = 'colors',
  MORE_FILTERS = 'moreFilters',
  SAVED = 'saved',
}

/** Tags are kept for one kind of product: a second category beside it would make them meaningless. */
export const isMoreFiltersDisabled = (
  categories: readonly Pick<FilterItem, 'level'>[],
  lowestLevel: number,
): boolean => {
  const tagged = categories.filter(({ level = 0 }) => level >= lowestLevel).length;
  return tagged > 0 && categories.length > 1;
};
