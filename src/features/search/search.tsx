import type { PropsWithChildren } from 'react';

import { createContext } from '../../base/createContext';
import { useRecentSearch } from '../../state/recentSearches';
import { useGetRecentViewedProducts } from '../../state/useGetRecentViewedProducts';
import { timings } from '../../ui/timings';
import { useAlternatives } from './useAlternatives';
import { useAutosuggestion, type SearchInput } from './useAutosuggestion';
import { useDebounce } from './useDebounce';
import { useGetSearchSuggestion } from './useGetSearchSuggestion';

/** Everything that is known about the text, 200 ms after the customer stopped typing. */
export const useSearchState = (typed: SearchInput) => {
  const query = useDebounce(typed.query, timings.time200, true);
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
