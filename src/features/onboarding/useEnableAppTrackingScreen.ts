import { ERoute } from '../../navigation/routes';
import { ELocalStorageKey } from '../../state/storageKeys';
import { useStoredState } from '../../state/storedState';
import { requestAppTrackingPermission } from './appTracking';
import { useOnboardingPage } from './useOnboardingPage';

export const useEnableAppTrackingScreen = () => {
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
