import type { FilterItem } from '../../../data/catalogue/listingParams';
import type { SavedFilter } from './savedFilterSets';

/** Equal for two lists that hold the same filters, whatever their order, titles and levels. */
const canonicalForm = (filters: readonly FilterItem[]): string =>
  filters
    .map(({ id, type }) => JSON.stringify([type, id]))
    .sort()
    .join();

export const findMatchingSet = (
  sets: readonly SavedFilter[],
  filters: readonly FilterItem[],
): SavedFilter | undefined => {
  const wanted = canonicalForm(filters);
  return sets.find((set) => canonicalForm(set.filters) === wanted);
};
