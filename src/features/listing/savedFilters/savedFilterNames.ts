import { padSingleDigit } from '../../../base/numbers';
import type { FilterItem } from '../../../data/catalogue/listingParams';
import type { Translate } from '../../../i18n/localeSetup';
import { getFilterName } from '../filters/facetOptions';
import type { SavedFilter } from './savedFilterSets';

/** The suggestion for a set that the customer is about to name. */
export const generateSavedFiltersName = (filters: readonly FilterItem[]): string =>
  filters.map(({ title, type }) => getFilterName(title, type)).join(', ');

export const createTitle = ({ name, filters }: Pick<SavedFilter, 'name' | 'filters'>): string =>
  name ? `"${name}"` : filters.map(({ title }) => title).join(', ');

export const createSubtitle = (filters: readonly FilterItem[], t: Translate): string =>
  t('filters.filterCardCount', { value: padSingleDigit(filters.length), count: filters.length });
