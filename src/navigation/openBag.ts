import { CommonActions } from '@react-navigation/native';

import { navigationRef } from './navigationRef';
import type { BagCheckoutParams } from './routeParams';
import { ERoute } from './routes';

/** Opens the bag over the place where the customer is; going back leads there. */
export const openBag = (params?: BagCheckoutParams[typeof ERoute.BAG]): void =>
  navigationRef.dispatch(
    CommonActions.navigate(ERoute.BAG_CHECKOUT, { screen: ERoute.BAG, params }),
  );
