/*
 * Fetches the service descriptions for the current language and country; no customer is needed.
 */
import { useGetLoyaltyStaticContentQuery } from '../../../data/commerce/operations';
import { useLanguage } from '../../../i18n/useLanguage';
import { useCountry } from '../../../state/country';

/** The details of service that are the same for everybody. */
export const useGetLoyaltyStaticContent = (options?: { skip: boolean }) => {
  const { languageCode } = useLanguage();
  const { country } = useCountry();
  const { data, loading, error, refetch } = useGetLoyaltyStaticContentQuery({
    ...options,
    variables: { languageCode, countryCode: country },
  });
  // A null at any level of the answer looks the same as no answer yet, so `isLoading` and `error`
  // are needed to tell them apart.
  return {
    detailsOfService: data?.getStaticContent?.loyalty?.detailsOfService ?? undefined,
    isLoading: loading,
    error,
    refetch,
  };
};
