import type { EFilterType } from '../../../base/enums';
import type { FilterItem } from '../../../data/catalogue/listingParams';

/** The chosen ids of each kind, joined with ";". Kinds without any are left out. */
export const getFilterIDsForAnalytics = (
  filters: readonly FilterItem[],
): Partial<Record<EFilterType, string>> => {
  const idsByType: Partial<Record<EFilterType, string>> = {};
  for (const { id, type } of filters) {
    const ids = idsByType[type];
    idsByType[type] = ids === undefined ? String(id) : `${ids};${id}`;
  }
  return idsByType;
};

/** 1 if the filters equal a saved set, 0 if they don't, null without filters. */
export const areFiltersAppliedForAnalytics = (
  filters: readonly FilterItem[],
  matchingSavedFilters: object | null | undefined,
): 0 | 1 | null => {
  if (matchingSavedFilters) return 1;
  return filters.length > 0 ? 0 : null;
};
