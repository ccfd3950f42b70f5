import { useTranslation } from '../../i18n/useTranslation';
import { ERoute } from '../../navigation/routes';
import { appTestIDs } from '../../ui/testIDs';
import { requestPermission } from './locationPermission';
import { OnboardingScreen } from './OnboardingScreen';
import { useOnboardingPage } from './useOnboardingPage';

const useEnableLocationServicesScreen = () => {
  const { pageCount, goOnAfter } = useOnboardingPage(ERoute.ENABLE_LOCATION_SERVICES);
  const handleContinue = () =>
    goOnAfter(async () => {
      await requestPermission();
    });
  return { handleContinue, pageCount };
};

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
