/*
 * Supplies the loyalty widget on the profile screen with texts, progress and points from
 * useLoyalty, and handles the press that leads to the dashboard.
 */
import { useNavigation } from '@react-navigation/native';

import { ERoute } from '../../navigation/routes';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { useBraze } from '../../telemetry/engagement/braze';
import { BrazeEventName } from '../../telemetry/engagement/brazeNames';
import { useLoadTime } from './profile/useLoadTime';
import { useLoyalty } from './useLoyalty';

export const useLoyaltyProfileSection = () => {
  const navigation = useNavigation();
  const { sendBrazeEvent } = useBraze();
  const { loyaltyProfile, translations, isAwaited } = useLoyalty();
  useLoadTime('profile_loyalty_widget_loaded', isAwaited);
  // Missing points aren't turned into zero here, unlike in the dashboard's hook, so the widget has
  // to cope with null and undefined.
  return {
    isAwaited,
    translations,
    progressBar: loyaltyProfile?.progressBar,
    pendingPoints: loyaltyProfile?.points?.pending,
    points: loyaltyProfile?.points?.active,
    // Navigates first and then reports the press to both receivers, without waiting for analytics.
    handleNavigateToLoyaltyDashboard: () => {
      navigation.navigate(ERoute.LOYALTY_DASHBOARD);
      void logAppEvent(EventType.KorvelPlusChevronAccountClicked);
      sendBrazeEvent({ name: BrazeEventName.korvelPlusChevronAccountClicked });
    },
  };
};
