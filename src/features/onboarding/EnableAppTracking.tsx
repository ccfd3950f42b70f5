import { useTranslation } from '../../i18n/useTranslation';
import { appTestIDs } from '../../ui/testIDs';
import { OnboardingScreen } from './OnboardingScreen';
import { useEnableAppTrackingScreen } from './useEnableAppTrackingScreen';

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
