/*
 * Fetches the layout for countries in `LOCALISED_COUNTRIES` while the feature flag is on, and
 * derives from it a handler that opens the postal code lookup page in a web view. Otherwise the
 * query is skipped, and without a layout `toLayoutFields` falls back to the fixed fields.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { useGetCheckoutPageLayoutQuery } from '../../../data/commerce/operations';
import { useLanguage } from '../../../i18n/useLanguage';
import { useTranslation } from '../../../i18n/useTranslation';
import { ERoute } from '../../../navigation/routes';
import { timings } from '../../../ui/timings';
import { findLookupPage, hasOwnLayout } from './addressLayout';

/** The shop's own address form for a country, if it has one. */
export const useGetCheckoutPageLayout = (countryCode = '') => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { languageCode } = useLanguage();
  const { isAddressFormLocalised } = useFeatureFlag();
  const isWanted = isAddressFormLocalised && hasOwnLayout(countryCode);
  const { data, loading } = useGetCheckoutPageLayoutQuery({
    variables: { countryCode, languageCode },
    skip: !isWanted,
  });

  // Gives up after three seconds, because a late answer must not replace fields in which the customer may be
  // typing.
  const [givenUp, setGivenUp] = useState<string>();
  useEffect(() => {
    if (!loading) return undefined;
    const timer = setTimeout(() => setGivenUp(countryCode), timings.time3000);
    // Stops the countdown when the answer arrives in time or the country changes.
    return () => clearTimeout(timer);
  }, [loading, countryCode]);

  const isTooLate = givenUp === countryCode;
  const checkoutPageLayout = (!isTooLate && data?.getCheckoutPageLayout) || undefined;
  const uri = findLookupPage(checkoutPageLayout);
  return {
    isLoading: loading && !isTooLate,
    checkoutPageLayout,
    onFindPostalCodeLinkPress: uri
      ? () =>
          navigation.navigate(ERoute.WEB_VIEW, {
            uri,
            backButton: { label: t('header.close') },
          })
      : undefined,
  };
};
