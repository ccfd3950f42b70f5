import { type PropsWithChildren, useEffect, useState } from 'react';

import { createContext } from '../../base/createContext';
import { useRecentSearch } from '../../state/recentSearches';
import { useGetRecentViewedProducts } from '../../state/useGetRecentViewedProducts';
import {
  SEARCH_DELAY,
  type SearchInput,
  useAutosuggestion,
  usePrefetchSuggestions,
} from './useAutosuggestion';
import { useBrandsAdjacencies } from './useBrandsAdjacencies';
import { useGetSearchSuggestion } from './useGetSearchSuggestion';
import { useSearchCategoryRedirect } from './useSearchCategoryRedirect';

/** Returns the value once it hasn't changed for `delay`. With `debounceFirst`, the first value waits, too. */
export const useDebounce = <Value,>(
  value: Value,
  delay: number,
  debounceFirst: boolean,
): Value | undefined => {
  const [settled, setSettled] = useState(debounceFirst ? undefined : value);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return settled;
};

/** Returns the results of the last search until those of the next one are complete. */
const useLastAnswer = <Answer,>(key: string, answer: Answer, isLoading: boolean): Answer => {
  const [last, setLast] = useState({ key, answer });
  if (!isLoading && key !== last.key) {
    setLast({ key, answer });
  }
  return isLoading ? last.answer : answer;
};

/** Other departments and designers, in case the chosen department has nothing for the text. */
const useAlternatives = (search: SearchInput) => {
  const { query, gender, sales } = search;
  const { loadingRedirects, ...redirects } = useSearchCategoryRedirect(search);
  const { relatedBrandsListItems, relatedBrandsProducts, loadingProducts } = useBrandsAdjacencies({
    gender,
    query: query ?? '',
    sales,
  });
  const areAlternativesLoading = loadingRedirects || loadingProducts;
  const alternatives = useLastAnswer(
    JSON.stringify(search),
    // `unmatched` is the search that has these results, not what the customer has typed since.
    { unmatched: { query, gender }, ...redirects, relatedBrandsListItems, relatedBrandsProducts },
    areAlternativesLoading,
  );
  return { alternatives, areAlternativesLoading };
};

/** All results for the typed text, once the customer has stopped typing. */
export const useSearchState = (typed: SearchInput) => {
  const query = useDebounce(typed.query, SEARCH_DELAY, true);
  usePrefetchSuggestions(typed);
  const search = { ...typed, query };
  const { gender, sales } = typed;

  const { alternatives, areAlternativesLoading } = useAlternatives(search);
  const { isLoading: loading, ...suggested } = useAutosuggestion(search, areAlternativesLoading);
  const { suggestions } = useGetSearchSuggestion({ gender, sales });
  const { recentSearches } = useRecentSearch();
  const { recentlyViewedData, loading: isRecentlyViewedDataLoading } = useGetRecentViewedProducts();

  return {
    ...search,
    ...suggested,
    loading,
    ...alternatives,
    suggestions,
    recentSearches,
    recentlyViewedData,
    isRecentlyViewedDataLoading,
  };
};

const { Provider, useContext } = createContext<ReturnType<typeof useSearchState>>();

export const useSearch = useContext;

export const SearchProvider = ({ children, ...typed }: PropsWithChildren<SearchInput>) => (
  <Provider value={useSearchState(typed)}>{children}</Provider>
);
