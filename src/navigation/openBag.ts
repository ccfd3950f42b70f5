import { CommonActions } from '@react-navigation/native';

import { navigationRef } from './navigationRef';
import { findOpenScreen, closeScreensAbove } from './openScreens';
import type { BagCheckoutParams } from './routeParams';
import { ERoute } from './routes';

/**
 * Opens the bag over the current screen, so that back returns there. If the bag is already open, closes the
 * screens above it.
 */
export const openBag = (params?: BagCheckoutParams[typeof ERoute.BAG]): void => {
  const bag = findOpenScreen(ERoute.BAG);
  if (bag) {
    closeScreensAbove(bag);
  } else {
    navigationRef.dispatch(
      CommonActions.navigate(ERoute.BAG_CHECKOUT, { screen: ERoute.BAG, params }),
    );
  }
};
