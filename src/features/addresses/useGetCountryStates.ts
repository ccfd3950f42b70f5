import { useMemo, useState } from 'react';

import { useAskedAgain } from '../../base/useAskedAgain';
import { useGetCountryStatesQuery } from '../../data/commerce/operations';
import { useLanguage } from '../../i18n/useLanguage';
import { useCountry } from '../../state/country';
import { readStates } from './countryStates';
import { findLoadingFailure } from './findLoadingFailure';

/** The states of the countries that have them, with their names in the interface language. */
export const useGetCountryStates = () => {
  const { country } = useCountry();
  const { languageCode } = useLanguage();
  const query = useGetCountryStatesQuery({ variables: { country, languageCode } });
  useAskedAgain(query);
  // A failed request is repeated in the background; the screen stops waiting for it.
  const [hasFailed, setHasFailed] = useState(false);
  if (query.error && !hasFailed) setHasFailed(true);

  const states = query.data?.getCountryStates ?? undefined;
  const lookups = useMemo(() => readStates(states), [states]);
  return {
    states,
    loading: query.loading && !hasFailed,
    failure: findLoadingFailure(states, query),
    ...lookups,
  };
};
