import { useGetCountryStatesQuery } from '../../data/commerce/operations';
import { useLanguage } from '../../i18n/useLanguage';
import { useCountry } from '../../state/country';
import { useLoadFailure } from '../../ui/feedback/useLoadFailure';
import { readStates } from './countryStates';

/** The states of all countries that have any, with their names in the app's language. */
export const useGetCountryStates = () => {
  const { country } = useCountry();
  const { languageCode } = useLanguage();
  const query = useGetCountryStatesQuery({ variables: { country, languageCode } });
  const states = query.data?.getCountryStates ?? undefined;
  const lookups = readStates(states);
  // `isLoading` is false while a failed request is repeated in the background.
  const { failure, isLoading, retry } = useLoadFailure(query, !states);
  return {
    states,
    loading: isLoading,
    failure: failure ? { error: failure, onRetry: retry } : undefined,
    ...lookups,
  };
};
