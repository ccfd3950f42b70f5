import { useNavigation } from '@react-navigation/native';

import { useFeatureFlag } from '../../config/featureFlags';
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
  return {
    navigation,
    t,
    ...(isMobileLoyaltyV2Enabled
      ? {
          detailsOfService: ownServices?.sections ?? undefined,
          pageTitle: ownServices?.pageTitle ?? undefined,
          isLoading: profile.isLoading,
        }
      : { ...content, pageTitle: t('loyaltyServices.navigationTitle') }),
  };
};
