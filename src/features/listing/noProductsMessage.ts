/*
 * Chooses the text for a list without products: advice on the filters if nothing was searched,
 * otherwise the departments where the search does find something, or a plain notice if there are
 * none.
 */
import type { Gender } from '../../base/enums';
import type { GenderRedirectsFragment } from '../../data/catalogue/generated';
import { genderToLabel } from '../../data/products/genders';
import type { Texts } from '../../i18n/localeSetup';

type EmptyListing = {
  query: string | undefined;
  gender: Gender;
  /** The departments in which the same search finds products. */
  genderRedirects: GenderRedirectsFragment['genderRedirects'] | undefined;
};

export const getNoProductsMessage = (
  { query, gender, genderRedirects }: EmptyListing,
  t: Texts['t'],
): string => {
  if (!query) return t('productListing.emptyMessageTitle');
  // A department without a label or with a count of 0 is dropped, so null and all-zero redirects
  // both end in the plain notice.
  const others = (genderRedirects ?? [])
    .map(({ gender: department, count }) => ({ department: genderToLabel(department, t), count }))
    .filter(({ department, count }) => department && count);
  if (others.length === 0) return t('search.noResult');
  const counts = others.map(({ department, count }) =>
    t('search.resultsInDepartment', { department, value: count }),
  );
  return `${t('search.noResultsInDepartment', { department: genderToLabel(gender, t) })} ${counts.join('')}`;
};
