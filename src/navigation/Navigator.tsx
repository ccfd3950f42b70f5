import { useEffect } from 'react';

import { QuentaModule } from '../base/quenta/quentaModule';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { useStoredState } from '../base/storage/storedState';
import { useForceUpdate } from '../config/forcedUpdate';
import { ForcedUpdateAlert } from '../config/ForcedUpdateAlert';
import { useMaintenance } from '../config/maintenance';
import {
  isAppTrackingPermissionRequestNeeded,
  requestAppTrackingPermission,
} from '../features/onboarding/appTracking';
// Wherever this line stands, what is stored loads first: the launch marks tell the order.
import '../state/storage';
import { NavigationRoot } from './NavigationRoot';
import { useLaunch } from './useLaunch';

/** Asks once in each run, but not in the first one: there the questions after the video do. */
const useAppTrackingPermission = (): void => {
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

/** The root of all navigation: the stack of screens, or what stands in its place. */
export const Navigator = () => {
  const { forceUpdate } = useForceUpdate();
  const { isMaintenanceActive } = useMaintenance();
  const launch = useLaunch({ forceUpdate, isMaintenanceActive });
  useAppTrackingPermission();

  if (forceUpdate) {
    return <ForcedUpdateAlert />;
  }
  return launch && <NavigationRoot launch={launch} isMaintenanceActive={isMaintenanceActive} />;
};

QuentaModule.trackLaunchPerformance('NavigatorLoaded');
