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
 * Covers the app with the maintenance screen. When the maintenance ends, starts again from the first screen.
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
      // The screens below go on running: when the splash video ends, for example, it opens the next screen.
      return navigationRef.addListener('state', coverApp);
    }
    const routes = navigationRef.getRootState()?.routes ?? [];
    if (routes.some(({ name }) => name === ERoute.MAINTENANCE)) {
      // The customer may have finished the onboarding since the start, so the open first screen is kept.
      const [first] = routes;
      const name = first && first.name !== ERoute.MAINTENANCE ? first.name : routeAfterMaintenance;
      navigationRef.reset({ index: 0, routes: [{ name }] });
    }
    return undefined;
  }, [isMaintenanceActive, isReady, routeAfterMaintenance]);
};
