import { useTranslation } from '../../i18n/useTranslation';
import { ERoute } from '../../navigation/routes';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { appTestIDs } from '../../ui/testIDs';
import { OnboardingScreen } from './OnboardingScreen';
import { PushModule } from './pushModule';
import { registerDevice } from './registerDevice';
import { useOnboardingPage } from './useOnboardingPage';

const askForNotifications = async () => {
  void logAppEvent(EventType.AppNotifConsentOnboarding, 'Yes');
  // A failed request is logged as "No".
  const answer = await PushModule.requestPushNotificationsPermission().catch(() => undefined);
  void logAppEvent(EventType.AppNotifConsentAlert, answer ? 'Yes' : 'No');
  if (answer !== undefined) void registerDevice();
};

const useEnableNotificationsScreen = () => {
  const { pageCount, goOnAfter } = useOnboardingPage(ERoute.ENABLE_NOTIFICATIONS);
  return { handleContinue: () => goOnAfter(askForNotifications), pageCount };
};

export const EnableNotificationsScreen = () => {
  const { t } = useTranslation();
  const { handleContinue, pageCount } = useEnableNotificationsScreen();
  return (
    <OnboardingScreen
      pageCount={pageCount}
      titleText={t('notificationPermissions.titleText')}
      titleTestId={appTestIDs.NotificationPermissionsMenu.notificationHeader}
      descriptionText={t('notificationPermissions.descriptionText')}
      buttons={[
        {
          title: t('notificationPermissions.buttonText'),
          pressHandler: handleContinue,
          testId: appTestIDs.NotificationPermissionsMenu.enableNotificationButton,
        },
      ]}
    />
  );
};
