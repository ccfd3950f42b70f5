import type { Gender } from '../../base/enums';
import { useAutoRetry } from '../../base/useAutoRetry';
import { useGetSearchSuggestionQuery } from '../../data/commerce/operations';
import { genderToString } from '../../data/products/genders';
import { useLanguage } from '../../i18n/useLanguage';
import { useCountry } from '../../state/country';
import type { SaleCheckboxes } from '../listing/saleCheckboxes';
import { brandOption, categoryOption } from './searchOptions';

type Input = {
  gender: Gender | undefined;
  sales?: SaleCheckboxes;
  skip?: boolean;
};

/** Popular searches in a department, shown before the customer types. */
export const useGetSearchSuggestion = ({ gender, sales, skip = false }: Input) => {
  const { country } = useCountry();
  const { language } = useLanguage();
  const query = useGetSearchSuggestionQuery({
    variables: {
      country,
      language,
      gender: genderToString(gender ?? ''),
      salesOnly: sales?.sale ?? false,
      size: 2,
    },
    skip: skip || !gender,
  });
  useAutoRetry(query);
  const { data, loading, refetch } = query;
  const answer = data?.getSearchSuggestion;
  const suggestions = answer && [
    ...(answer.brandsNames ?? []).map(brandOption),
    ...(answer.categoryNames ?? []).map(categoryOption),
  ];
  return { suggestions: suggestions ?? undefined, loading, refetch };
};
