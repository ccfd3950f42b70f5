import { EFilterType } from '../../../base/enums';
import type { FilterItem, ProductListingFilters } from '../../../data/catalogue/listingParams';

/** The chosen filters, one list for each kind. */
export type FiltersByType = Record<EFilterType, FilterItem[]>;

const { BRANDS, CATEGORIES, COLORS, SIZES, TAGS } = EFilterType;
const kinds = [BRANDS, CATEGORIES, COLORS, SIZES, TAGS] as const;

export const isSameFilter = (
  a: Pick<FilterItem, 'id' | 'type'>,
  b: Pick<FilterItem, 'id' | 'type'>,
): boolean => a.id === b.id && a.type === b.type;

/** By character codes, not by a language's rules: the order of the filter sheet's lists. */
export const byTitle = (a: FilterItem, b: FilterItem): number =>
  a.title < b.title ? -1 : a.title > b.title ? 1 : 0;

export const convertFiltersToFiltersByType = (filters: readonly FilterItem[]): FiltersByType => {
  const ofType = (type: EFilterType) => filters.filter((filter) => filter.type === type);
  return {
    brands: ofType(BRANDS),
    categories: ofType(CATEGORIES),
    colors: ofType(COLORS),
    sizes: ofType(SIZES),
    tags: ofType(TAGS),
  };
};

/** The filters of a listing in the order of their tags, without what only the filter sheet needs. */
export const getFiltersTags = (filters: ProductListingFilters): FilterItem[] =>
  kinds
    .flatMap((kind) => filters[kind] ?? [])
    .map(({ id, title, type, level }) => ({ id, title, type, ...(level ? { level } : {}) }));
