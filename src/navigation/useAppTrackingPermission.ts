import { useEffect } from 'react';

import { ELocalStorageKey } from '../base/storage/storageKeys';
import { useStoredState } from '../base/storage/storedState';
import {
  isAppTrackingPermissionRequestNeeded,
  requestAppTrackingPermission,
} from '../features/onboarding/appTracking';

/** Asks once in each run, but not in the first one: there the questions after the video do. */
export const useAppTrackingPermission = (): void => {
  const [splashVideoViewed] = useStoredState(ELocalStorageKey.SPLASH_VIDEO_VIEWED, false);
  useEffect(() => {
    if (!splashVideoViewed) {
      return;
    }
    isAppTrackingPermissionRequestNeeded()
      .then((isNeeded) => (isNeeded ? requestAppTrackingPermission() : undefined))
      // The system keeps its own record; the next start asks again.
      .catch(() => {});
  }, [splashVideoViewed]);
};
