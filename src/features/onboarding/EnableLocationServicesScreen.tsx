import { useTranslation } from '../../i18n/useTranslation';
import { appTestIDs } from '../../ui/testIDs';
import { OnboardingScreen } from './OnboardingScreen';
import { useEnableLocationServicesScreen } from './useEnableLocationServicesScreen';

export const EnableLocationServicesScreen = () => {
  const { t } = useTranslation();
  const { handleContinue, pageCount } = useEnableLocationServicesScreen();
  return (
    <OnboardingScreen
      pageCount={pageCount}
      titleText={t('locationService.titleText')}
      titleTestId={appTestIDs.LocationServiceMenu.locationHeader}
      descriptionText={t('locationService.descriptionText')}
      buttons={[
        {
          title: t('locationService.buttonText'),
          pressHandler: handleContinue,
          testId: appTestIDs.LocationServiceMenu.enableLocationServiceButton,
        },
      ]}
    />
  );
};
