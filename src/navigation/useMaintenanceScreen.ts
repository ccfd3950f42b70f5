import { useEffect } from 'react';

import type { EntryRoute } from './launchRoute';
import { navigationRef } from './navigationRef';
import { ERoute } from './routes';

const coverApp = () => {
  if (navigationRef.getCurrentRoute()?.name !== ERoute.MAINTENANCE) {
    navigationRef.navigate(ERoute.MAINTENANCE, undefined, { pop: true });
  }
};

/**
 * Covers the app with the maintenance screen. When the maintenance ends, the app starts again from its first
 * screen.
 */
export const useMaintenanceScreen = (
  isMaintenanceActive: boolean,
  isReady: boolean,
  routeAfterMaintenance: EntryRoute,
): void => {
  useEffect(() => {
    if (!isReady) {
      return undefined;
    }
    if (isMaintenanceActive) {
      coverApp();
      // Also covers screens that open later, such as the one after the splash video.
      return navigationRef.addListener('state', coverApp);
    }
    const routes = navigationRef.getRootState()?.routes ?? [];
    if (routes.some(({ name }) => name === ERoute.MAINTENANCE)) {
      // `routeAfterMaintenance` is only up to date if the app started with the maintenance screen.
      const [first] = routes;
      const name = first && first.name !== ERoute.MAINTENANCE ? first.name : routeAfterMaintenance;
      navigationRef.reset({ index: 0, routes: [{ name }] });
    }
    return undefined;
  }, [isMaintenanceActive, isReady, routeAfterMaintenance]);
};
