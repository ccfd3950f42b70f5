import { useTranslation } from '../../i18n/useTranslation';
import { appTestIDs } from '../../ui/testIDs';
import { OnboardingScreen } from './OnboardingScreen';
import { useEnableNotificationsScreen } from './useEnableNotificationsScreen';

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
