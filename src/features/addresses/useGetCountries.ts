import { useMemo } from 'react';

import { useAskedAgain } from '../../base/useAskedAgain';
import { useGetAllCountriesQuery } from '../../data/catalogue/operations';
import { useLanguage } from '../../i18n/useLanguage';
import { readCountries } from './countries';
import { findLoadingFailure } from './findLoadingFailure';

/** The countries that the shop knows, with their names in the interface language. */
export const useGetCountries = () => {
  const { language } = useLanguage();
  const query = useGetAllCountriesQuery({ variables: { language } });
  useAskedAgain(query);
  const answer = query.data?.getAllCountries ?? undefined;
  const lookups = useMemo(() => readCountries(answer, language), [answer, language]);
  return { ...lookups, failure: findLoadingFailure(answer, query) };
};
