import { useNavigation } from '@react-navigation/native';

import { useFeatureFlag } from '../../base/settings/featureFlags';
import { useTranslation } from '../../i18n/useTranslation';
import { useGetLoyaltyProfileV2 } from './profile/useGetLoyaltyProfileV2';
import { useGetLoyaltyStaticContent } from './services/useGetLoyaltyStaticContent';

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
