import { useNavigation } from '@react-navigation/native';

import { useFeatureFlag } from '../../base/settings/featureFlags';
import { useGetLoyaltyStaticContentQuery } from '../../data/commerce/operations';
import { useLanguage } from '../../i18n/useLanguage';
import { useTranslation } from '../../i18n/useTranslation';
import { useCountry } from '../../state/country';
import { useGetLoyaltyProfileV2 } from './profile/loyaltyProfileQueries';

/** The details of service that are the same for everybody. */
const useGetLoyaltyStaticContent = (options?: { skip: boolean }) => {
  const { languageCode } = useLanguage();
  const { country } = useCountry();
  const { data, loading, error, refetch } = useGetLoyaltyStaticContentQuery({
    ...options,
    variables: { languageCode, countryCode: country },
  });
  return {
    detailsOfService: data?.getStaticContent?.loyalty?.detailsOfService ?? undefined,
    isLoading: loading,
    error,
    refetch,
  };
};

export const useLoyaltyServicesScreen = () => {
  const navigation = useNavigation();
  const { t } = useTranslation();
  const { isMobileLoyaltyV2Enabled } = useFeatureFlag();
  const profile = useGetLoyaltyProfileV2({ skip: !isMobileLoyaltyV2Enabled });
  const content = useGetLoyaltyStaticContent({ skip: isMobileLoyaltyV2Enabled });
  const ownServices = profile.loyaltyProfile?.detailsOfService;
  const source = isMobileLoyaltyV2Enabled
    ? {
        detailsOfService: ownServices?.sections ?? undefined,
        pageTitle: ownServices?.pageTitle ?? undefined,
        isLoading: profile.isLoading,
        error: profile.error,
        refetch: profile.refetchLoyaltyProfile,
      }
    : { ...content, pageTitle: t('loyaltyServices.navigationTitle') };

  const isMissing = !source.detailsOfService;
  return {
    navigation,
    t,
    detailsOfService: source.detailsOfService,
    pageTitle: source.pageTitle,
    isLoading: isMissing && source.isLoading,
    /** Why there is nothing to read. */
    error: isMissing && !source.isLoading ? source.error : undefined,
    retry: () => void source.refetch().catch(() => {}),
  };
};
