import { useEffect, useEffectEvent, useState } from 'react';

import type { Gender } from '../../base/enums';
import { useFeatureFlag } from '../../base/settings/featureFlags';
import { AutosuggestionDocument } from '../../data/catalogue/generated';
import { useAutosuggestionQuery } from '../../data/catalogue/operations';
import { catalogueEndpoint } from '../../data/operationFactory';
import { prefetchQuery } from '../../data/prefetchQuery';
import { useLanguage } from '../../i18n/useLanguage';
import { useLoadFailure } from '../../ui/feedback/useLoadFailure';
import { timings } from '../../ui/timings';
import { getProductClauses } from '../listing/productClauses';
import type { SaleCheckboxes } from '../listing/saleCheckboxes';
import { useShopper } from '../listing/useShopper';
import { isTooShort } from './productQueries';
import { nextSearchProgress, noSearch } from './searchProgress';
import { brandOptions, categoryOptions, findSupersets } from './suggestions';

export type SearchInput = {
  query: string | undefined;
  gender: Gender;
  sales: SaleCheckboxes;
};

/** In milliseconds. The search begins after this pause in typing. */
export const SEARCH_DELAY = timings.time200;

/**
 * In milliseconds. The first results are prefetched after this pause in typing, shortly before the search begins.
 * With a shorter pause, slow typists would send a request for each letter.
 */
export const PREFETCH_DELAY = SEARCH_DELAY - 30;

const useVariables = ({ query, gender, sales }: SearchInput) => {
  const shopper = useShopper();
  return {
    where: getProductClauses(shopper, {
      gender,
      sales: { ...sales, privateSale: sales.privateSale && !sales.sale },
    }),
    with: {
      country: shopper.country,
      lang: shopper.language,
      query: query ?? '',
      partialMatch: true,
      size: 8,
    },
  };
};

/** Prefetches the suggestions shortly before the search itself begins, so that they appear sooner. */
export const usePrefetchSuggestions = (typed: SearchInput): void => {
  const variables = useVariables(typed);
  const ask = useEffectEvent(() =>
    prefetchQuery(catalogueEndpoint, AutosuggestionDocument, variables),
  );
  const { query = '' } = typed;
  useEffect(() => {
    if (isTooShort(query)) return;
    const timer = setTimeout(() => ask(), PREFETCH_DELAY);
    return () => clearTimeout(timer);
  }, [query]);
};

/** Designers and categories for the typed text. The previous ones stay until new ones arrive. */
export const useAutosuggestion = (search: SearchInput, areAlternativesLoading: boolean) => {
  const { query } = search;
  const { language } = useLanguage();
  const { isDegradedEnhancedSearchEnabled } = useFeatureFlag();
  const isSkipped = isTooShort(query ?? '');
  const result = useAutosuggestionQuery({
    variables: useVariables(search),
    skip: isSkipped,
  });
  const { data, loading: isLoading } = result;
  const { failure, retry } = useLoadFailure(result, !isSkipped && !data);

  const [previous, setProgress] = useState(noSearch);
  const progress = nextSearchProgress(previous, {
    query,
    isLoading,
    answer: data?.autosuggestion,
    areAlternativesLoading,
  });
  if (progress !== previous) {
    setProgress(progress);
  }

  return {
    brands: brandOptions(progress.suggestions, language),
    categories: categoryOptions(progress.suggestions, language),
    supersets: isDegradedEnhancedSearchEnabled ? [] : findSupersets(progress.suggestions),
    isLoading,
    failure,
    retry,
    shouldDisplayZeroState: progress.shouldDisplayZeroState,
  };
};
