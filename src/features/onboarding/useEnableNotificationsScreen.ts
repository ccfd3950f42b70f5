import { ERoute } from '../../navigation/routes';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { PushModule } from './pushModule';
import { registerDevice } from './registerDevice';
import { useOnboardingPage } from './useOnboardingPage';

const askForNotifications = async () => {
  void logAppEvent(EventType.AppNotifConsentOnboarding, 'Yes');
  // A question that fails counts as a no.
  const answer = await PushModule.requestPushNotificationsPermission().catch(() => undefined);
  void logAppEvent(EventType.AppNotifConsentAlert, answer ? 'Yes' : 'No');
  if (answer !== undefined) void registerDevice();
};

export const useEnableNotificationsScreen = () => {
  const { pageCount, goOnAfter } = useOnboardingPage(ERoute.ENABLE_NOTIFICATIONS);
  return { handleContinue: () => goOnAfter(askForNotifications), pageCount };
};
