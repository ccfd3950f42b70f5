import { Gender } from '../../base/enums';
import { useCustomer } from '../../state/customer';
import { useRecentSearch } from '../../state/recentSearches';
import { useGetTrendingProducts } from '../search/productQueries';
import { useGetSearchSuggestion } from '../search/useGetSearchSuggestion';
import { useAfterFirstPicture } from './useAfterFirstPicture';

/** Prefetches what the search screen shows before the customer types. */
const usePrefetch = () => {
  const { preferredGender, preferredGenderHydrated } = useCustomer();
  const { recentSearches, recentSearchesHydrated } = useRecentSearch();
  const gender = preferredGender ?? Gender.Women;
  const hasRecentSearches = recentSearches !== null && recentSearches.length > 0;

  useGetSearchSuggestion({
    gender,
    skip: !preferredGenderHydrated || !recentSearchesHydrated || hasRecentSearches,
  });
  useGetTrendingProducts({ gender, skip: !preferredGenderHydrated });
};

const Requests = () => {
  usePrefetch();
  return null;
};

export const Prefetch = () => (useAfterFirstPicture() ? <Requests /> : null);
