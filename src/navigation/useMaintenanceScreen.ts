import { useEffect } from 'react';

import type { EntryRoute } from './launchRoute';
import { navigationRef } from './navigationRef';
import { ERoute } from './routes';

const coverApp = () => {
  if (navigationRef.getCurrentRoute()?.name !== ERoute.MAINTENANCE) {
    navigationRef.navigate(ERoute.MAINTENANCE, undefined, { pop: true });
  }
};

/** Lays the maintenance screen over the app, and afterwards begins anew where the customer belongs. */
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
      // The screens beneath go on: a video that ends would lead past the closed door.
      return navigationRef.addListener('state', coverApp);
    }
    const routes = navigationRef.getRootState()?.routes ?? [];
    if (routes.some(({ name }) => name === ERoute.MAINTENANCE)) {
      // Who has answered the first questions since the start isn't asked again.
      const [first] = routes;
      const name = first && first.name !== ERoute.MAINTENANCE ? first.name : routeAfterMaintenance;
      navigationRef.reset({ index: 0, routes: [{ name }] });
    }
    return undefined;
  }, [isMaintenanceActive, isReady, routeAfterMaintenance]);
};
