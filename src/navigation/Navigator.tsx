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
// Imported for the order of the launch marks: `StorageProviderLoading` must come before `NavigatorLoaded`.
import '../state/storage';
import { NavigationRoot } from './NavigationRoot';
import { useLaunch } from './useLaunch';

/**
 * Customers who saw the splash video in an earlier run are asked for the tracking permission at each start
 * until they answer. In the first run, the onboarding asks.
 */
const useAppTrackingPermission = (): void => {
  const [splashVideoViewed] = useStoredState(ELocalStorageKey.SPLASH_VIDEO_VIEWED, false);
  useEffect(() => {
    if (!splashVideoViewed) {
      return;
    }
    isAppTrackingPermissionRequestNeeded()
      .then((isNeeded) => (isNeeded ? requestAppTrackingPermission() : undefined))
      // If this fails, the next start asks again.
      .catch(() => {});
  }, [splashVideoViewed]);
};

/** The root of all navigation. If an update is forced, an alert takes its place. */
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
