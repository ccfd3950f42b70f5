import { useState } from 'react';

import type { Gender } from '../../base/enums';
import { useFeatureFlag } from '../../base/settings/featureFlags';
import { useAskedAgain } from '../../base/useAskedAgain';
import { useAutosuggestionQuery } from '../../data/catalogue/operations';
import { useLanguage } from '../../i18n/useLanguage';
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
    skip: isTooShort(query ?? ''),
  });
  useAskedAgain(question);
  const { data, loading: isLoading, error, refetch } = question;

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
    /** Another try is made by itself. */
    failure: error,
    askAgain: () => void refetch().catch(() => {}),
    shouldDisplayZeroState: progress.shouldDisplayZeroState,
  };
};
