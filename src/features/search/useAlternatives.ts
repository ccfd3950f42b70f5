import { useState } from 'react';

import type { SearchInput } from './useAutosuggestion';
import { useBrandsAdjacencies } from './useBrandsAdjacencies';
import { useSearchCategoryRedirect } from './useSearchCategoryRedirect';

/** What was found for the last question stays until the answer to the next one is whole. */
const useLastAnswer = <Answer>(question: string, answer: Answer, isLoading: boolean): Answer => {
  const [last, setLast] = useState({ question, answer });
  if (!isLoading && question !== last.question) {
    setLast({ question, answer });
  }
  return isLoading ? last.answer : answer;
};

/** Other departments and designers, for a text that the chosen department has nothing for. */
export const useAlternatives = (search: SearchInput) => {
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
    // The texts around them speak of the search that they answer, not of the next one.
    { unmatched: { query, gender }, ...redirects, relatedBrandsListItems, relatedBrandsProducts },
    areAlternativesLoading,
  );
  return { alternatives, areAlternativesLoading };
};
