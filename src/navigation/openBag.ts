import { CommonActions } from '@react-navigation/native';

import { navigationRef } from './navigationRef';
import { findOpenScreen, closeScreensAbove } from './openScreens';
import type { BagCheckoutParams } from './routeParams';
import { ERoute } from './routes';

/**
 * Opens the bag over the place where the customer is; going back leads there. A bag that is open already
 * is returned to.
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
