import { useFeatureFlag } from '../../base/settings/featureFlags';
import { useTranslation } from '../../i18n/useTranslation';
import { useCustomer } from '../../state/customer';
import { type LoyaltyProfile, readLoyaltyAnswer } from './profile/loyaltyProfile';
import { useGetLoyaltyProfile, useGetLoyaltyProfileV2 } from './profile/loyaltyProfileQueries';
import { getLoyaltyTexts, type LoyaltyTexts } from './profile/loyaltyTexts';

type LoyaltyState = {
  /** Whether the profile screen invites guests to the loyalty programme. */
  shouldShowLogoutMessage: boolean;
  isLoyaltyEnabledForCustomer: boolean;
  /** The customer's loyalty profile is still loading, or couldn't be loaded. */
  isLoyaltyMissing: boolean;
  /** Also true during a refetch, when the profile is already known. */
  isLoading: boolean;
  /** The error, if there is no profile. */
  failure: unknown;
  loyaltyProfile: LoyaltyProfile | undefined;
  programType: string;
  translations: LoyaltyTexts;
  isLoyaltyPointsActivitiesEnabled: boolean;
  isLoyaltyV2Enabled: boolean;
  /** Fetches the profile again. If this fails, the old profile stays. */
  refetchLoyaltyProfile: () => void;
};

/**
 * The customer's loyalty profile. Many components can use this hook, because they share the answer in
 * Apollo's cache.
 */
export const useLoyalty = (): LoyaltyState => {
  const { t } = useTranslation();
  const { customerId } = useCustomer();
  const {
    isLoyaltyProfileEnabled,
    isLoyaltyDashboardEnabled,
    isLoyaltyPointsActivitiesEnabled,
    isMobileLoyaltyV2Enabled,
  } = useFeatureFlag();
  const first = useGetLoyaltyProfile({ skip: isMobileLoyaltyV2Enabled });
  const second = useGetLoyaltyProfileV2({ skip: !isMobileLoyaltyV2Enabled });
  const { isLoading, failure, retry } = isMobileLoyaltyV2Enabled ? second : first;
  const answer = isMobileLoyaltyV2Enabled ? second.loyaltyProfile : first.loyaltyProfile;
  const { loyaltyProfile, programType } = readLoyaltyAnswer(answer);
  const isOffered = Boolean(customerId && isLoyaltyDashboardEnabled);

  return {
    shouldShowLogoutMessage: isLoyaltyProfileEnabled,
    isLoyaltyEnabledForCustomer: isOffered && loyaltyProfile !== undefined,
    isLoyaltyMissing: isOffered && answer === undefined,
    isLoading,
    failure,
    loyaltyProfile,
    programType,
    translations: getLoyaltyTexts(answer?.translations, t),
    isLoyaltyPointsActivitiesEnabled,
    isLoyaltyV2Enabled: isMobileLoyaltyV2Enabled,
    refetchLoyaltyProfile: retry,
  };
};
