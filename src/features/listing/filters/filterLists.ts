import type { EFilterType } from '../../../base/enums';
import { filterTypes, mapFilterTypes } from '../../../data/catalogue/filterTypeInfo';
import type { FilterItem, ProductListingFilters } from '../../../data/catalogue/listingParams';

/** The chosen filters, one list for each kind. */
export type FiltersByType = Record<EFilterType, FilterItem[]>;

export const isSameFilter = (
  a: Pick<FilterItem, 'id' | 'type'>,
  b: Pick<FilterItem, 'id' | 'type'>,
): boolean => a.id === b.id && a.type === b.type;

/** By character codes, not by a language's rules: the order of the filter sheet's lists. */
export const byTitle = (a: FilterItem, b: FilterItem): number =>
  a.title < b.title ? -1 : a.title > b.title ? 1 : 0;

export const convertFiltersToFiltersByType = (filters: readonly FilterItem[]): FiltersByType =>
  mapFilterTypes((kind) => filters.filter(({ type }) => type === kind));

/** Also a filter that the catalogue has no name for can be seen, and so removed. */
export const getShownTitle = ({ id, title }: Pick<FilterItem, 'id' | 'title'>): string =>
  title || String(id);

/** The filters of a listing in the order of their tags, without what only the filter sheet needs. */
export const getFiltersTags = (filters: ProductListingFilters): FilterItem[] =>
  filterTypes
    .flatMap((kind) => filters[kind] ?? [])
    .map(({ id, title, type, level }) => ({
      id,
      title: getShownTitle({ id, title }),
      type,
      ...(level ? { level } : {}),
    }));
