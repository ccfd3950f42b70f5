import { useFeatureFlag } from '../../base/settings/featureFlags';
import { useTranslation } from '../../i18n/useTranslation';
import { useCustomer } from '../../state/customer';
import { type LoyaltyProfile, readLoyaltyAnswer } from './profile/loyaltyProfile';
import { useGetLoyaltyProfile, useGetLoyaltyProfileV2 } from './profile/loyaltyProfileQueries';
import { getLoyaltyTexts, type LoyaltyTexts } from './profile/loyaltyTexts';

type LoyaltyState = {
  /** The profile invites guests to the programme. */
  shouldShowLogoutMessage: boolean;
  isLoyaltyEnabledForCustomer: boolean;
  /** The customer's profile is still on its way, or could not be loaded. */
  isLoyaltyMissing: boolean;
  /** Also while a profile that is known is asked for again. */
  isLoading: boolean;
  /** Why there is no profile. */
  failure: unknown;
  loyaltyProfile: LoyaltyProfile | undefined;
  programType: string;
  translations: LoyaltyTexts;
  isLoyaltyPointsActivitiesEnabled: boolean;
  isLoyaltyV2Enabled: boolean;
  /** Nobody needs to wait for it: the new profile shows by itself, and a failure leaves the old one. */
  refetchLoyaltyProfile: () => void;
};

/**
 * What the loyalty views know of the customer. Each view asks for itself; all of them share one answer in
 * the cache.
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
    isLoyaltyMissing: isOffered && !loyaltyProfile,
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
