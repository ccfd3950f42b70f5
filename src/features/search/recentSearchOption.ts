import type { RecentSearch } from '../../base/storage/storedValues';
import { genderToLabel } from '../../data/products/genders';
import type { Texts } from '../../i18n/localeSetup';
import type { SearchOptionItem } from './searchOptions';

/** Puts quotation marks around a typed text, but not around the names of chosen filters. */
export const recentSearchOption = (
  { label, gender, params }: RecentSearch,
  t: Texts['t'],
): SearchOptionItem => {
  const upper = label.toUpperCase();
  const isTyped = params.query?.toUpperCase() === upper;
  return { label: `${isTyped ? `"${upper}"` : upper} / ${genderToLabel(gender, t)}`, params };
};
