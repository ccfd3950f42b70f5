import { padSingleDigit } from '../../../base/numbers';
import type { FilterItem } from '../../../data/catalogue/listingParams';
import type { Translate } from '../../../i18n/localeSetup';
import { getFilterName } from '../filters/facetOptions';
import type { SavedFilter } from './savedFilterSets';

/** Suggests a name for a set that is about to be saved. */
export const generateSavedFiltersName = (filters: readonly FilterItem[]): string =>
  filters.map(({ title, type }) => getFilterName(title, type)).join(', ');

export const createTitle = ({ name, filters }: Pick<SavedFilter, 'name' | 'filters'>): string =>
  name ? `"${name}"` : filters.map(({ title }) => title).join(', ');

export const createSubtitle = (filters: readonly FilterItem[], t: Translate): string =>
  t('filters.filterCardCount', { value: padSingleDigit(filters.length), count: filters.length });
