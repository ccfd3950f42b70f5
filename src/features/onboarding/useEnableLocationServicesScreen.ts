import { ERoute } from '../../navigation/routes';
import { requestPermission } from './locationPermission';
import { useOnboardingPage } from './useOnboardingPage';

export const useEnableLocationServicesScreen = () => {
  const { pageCount, goOnAfter } = useOnboardingPage(ERoute.ENABLE_LOCATION_SERVICES);
  const handleContinue = () =>
    goOnAfter(async () => {
      await requestPermission();
    });
  return { handleContinue, pageCount };
};
