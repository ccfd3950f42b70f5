import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { useStoredState } from '../../base/storage/storedState';
import { ERoute } from '../../navigation/routes';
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
