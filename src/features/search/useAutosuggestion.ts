import { useState } from 'react';

import type { Gender } from '../../base/enums';
import { useFeatureFlag } from '../../base/settings/featureFlags';
import { useAutosuggestionQuery } from '../../data/catalogue/operations';
import { useLanguage } from '../../i18n/useLanguage';
import { useLoadFailure } from '../../ui/feedback/useLoadFailure';
import type { SaleBoxes } from '../listing/saleBoxes';
import { getProductClauses } from './productClauses';
import { isTooShort } from './productQueries';
import { nextSearchProgress, noSearch } from './searchProgress';
import { brandOptions, categoryOptions, findSupersets } from './suggestions';
import { useShopper } from './useShopper';

export type SearchInput = {
  query: string | undefined;
  gender: Gender;
  sales: SaleBoxes;
};

/** Designers and categories for the text being typed; the last ones stay until new ones come. */
export const useAutosuggestion = (
  { query, gender, sales }: SearchInput,
  areAlternativesLoading: boolean,
) => {
  const { language } = useLanguage();
  const { isDegradedEnhancedSearchEnabled } = useFeatureFlag();
  const shopper = useShopper();
  const isSkipped = isTooShort(query ?? '');
  const question = useAutosuggestionQuery({
    variables: {
      where: getProductClauses(shopper, {
        gender,
        sales: { ...sales, privateSale: sales.privateSale && !sales.sale },
      }),
      with: {
        country: shopper.country,
        lang: language,
        query: query ?? '',
        partialMatch: true,
        size: 8,
      },
    },
    skip: isSkipped,
  });
  const { data, loading: isLoading } = question;
  const { failure, retry } = useLoadFailure(question, !isSkipped && !data);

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
