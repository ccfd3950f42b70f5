import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { useStoredState } from '../../base/storage/storedState';
import { useTranslation } from '../../i18n/useTranslation';
import { ERoute } from '../../navigation/routes';
import { appTestIDs } from '../../ui/testIDs';
import { requestAppTrackingPermission } from './appTracking';
import { OnboardingScreen } from './OnboardingScreen';
import { useOnboardingPage } from './useOnboardingPage';

const useEnableAppTrackingScreen = () => {
  const { pageCount, goOnAfter } = useOnboardingPage(ERoute.ENABLE_APP_TRACKING);
  const [, setTrackingPermissionAsked] = useStoredState(
    ELocalStorageKey.TRACKING_PERMISSION_ASKED,
    false,
  );
  const handleContinue = () =>
    goOnAfter(async () => {
      await requestAppTrackingPermission();
      setTrackingPermissionAsked(true);
    });
  return { handleContinue, pageCount };
};

export const EnableAppTracking = () => {
  const { t } = useTranslation();
  const { handleContinue, pageCount } = useEnableAppTrackingScreen();
  return (
    <OnboardingScreen
      pageCount={pageCount}
      titleText={t('appTracking.titleText')}
      titleTestId={appTestIDs.AppTrackingMenu.apptrackingHeader}
      descriptionText={t('appTracking.descriptionText')}
      buttons={[
        {
          title: t('appTracking.buttonText'),
          pressHandler: handleContinue,
          testId: appTestIDs.AppTrackingMenu.continueButton,
        },
      ]}
    />
  );
};
