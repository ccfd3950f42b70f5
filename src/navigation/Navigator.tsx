import { QuentaModule } from '../base/quenta/quentaModule';
import { useForceUpdate } from '../config/forcedUpdate';
import { ForcedUpdateAlert } from '../config/ForcedUpdateAlert';
import { useMaintenance } from '../config/maintenance';
import { NavigationRoot } from './NavigationRoot';
import { useAppTrackingPermission } from './useAppTrackingPermission';
import { useLaunch } from './useLaunch';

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
