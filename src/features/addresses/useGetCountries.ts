/*
 * Queries the countries in the app's language and returns the lookups that `readCountries` builds,
 * next to a `failure` that pairs the error with its retry.
 */
import { useGetAllCountriesQuery } from '../../data/catalogue/operations';
import { useLanguage } from '../../i18n/useLanguage';
import { useLoadFailure } from '../../ui/feedback/useLoadFailure';
import { readCountries } from './countries';

/** The countries that the shop knows, with their names in the app's language. */
export const useGetCountries = () => {
  const { language } = useLanguage();
  const query = useGetAllCountriesQuery({ variables: { language } });
  // `?? undefined` turns a null field into undefined, so that one kind of missing answer remains.
  const answer = query.data?.getAllCountries ?? undefined;
  const lookups = readCountries(answer, language);
  const { failure, retry } = useLoadFailure(query, !answer);
  return { ...lookups, failure: failure ? { error: failure, onRetry: retry } : undefined };
};
