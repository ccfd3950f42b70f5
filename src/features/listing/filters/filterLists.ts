import type { EFilterType } from '../../../base/enums';
import { filterTypes, mapFilterTypes } from '../../../data/catalogue/filterTypeInfo';
import type { FilterItem, ProductListingFilters } from '../../../data/catalogue/listingParams';

export type FiltersByType = Record<EFilterType, FilterItem[]>;

export const isSameFilter = (
  a: Pick<FilterItem, 'id' | 'type'>,
  b: Pick<FilterItem, 'id' | 'type'>,
): boolean => a.id === b.id && a.type === b.type;

/** The order of the filter sheet's lists: by character codes, not by the rules of a language. */
export const byTitle = (a: FilterItem, b: FilterItem): number =>
  a.title < b.title ? -1 : a.title > b.title ? 1 : 0;

export const convertFiltersToFiltersByType = (filters: readonly FilterItem[]): FiltersByType =>
  mapFilterTypes((kind) => filters.filter(({ type }) => type === kind));

/** A filter without a name is shown with its id, so that the customer can still remove it. */
export const getShownTitle = ({ id, title }: Pick<FilterItem, 'id' | 'title'>): string =>
  title || String(id);

/**
 * The filters of a listing in the order of its tags, without the members that only the filter sheet needs.
 */
export const getFiltersTags = (filters: ProductListingFilters): FilterItem[] =>
  filterTypes
    .flatMap((kind) => filters[kind] ?? [])
    .map(({ id, title, type, level }) => ({
      id,
      title: getShownTitle({ id, title }),
      type,
      ...(level ? { level } : {}),
    }));
