import type { FeatureFlagValues } from '../../../base/settings/featureFlagTable';
import type { useAppReview } from '../../../telemetry/appReview';
import type { useBraze } from '../../../telemetry/engagement/braze';
import type { NotificationState } from '../../../ui/toasts/notifications';
import type { Address } from '../../addresses/savedAddresses';
import type { CheckoutTimers } from '../checkoutTime';

/** Functions and settings that the checkout gets from other parts of the app. */
export type CheckoutServices = Omit<NotificationState, 'notifications'> & {
  flags: FeatureFlagValues;
  customerEmail: string;
  sendBrazeEvent: ReturnType<typeof useBraze>['sendBrazeEvent'];
  appReview: Pick<ReturnType<typeof useAppReview>, 'isUserEligibleForReview' | 'promptReview'>;
  timers: CheckoutTimers;
  setLastUsedPaymentMethod: (method: string) => void;
  setDefaultAddress: (address?: Address) => void;
  refetchPaymentMethods: () => void;
  refetchSavedCards: () => void;
};
