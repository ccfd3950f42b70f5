import { CommonActions } from '@react-navigation/native';

import { navigationRef } from './navigationRef';
import type { OrderDetailsRouteParams, ReturnOrderConfirmationParams } from './routeParams';
import { ERoute } from './routes';

/** Closes the screens in which an order was changed, and shows its details with the result. */
export const openOrderDetails = (params: OrderDetailsRouteParams): void =>
  navigationRef.dispatch(
    CommonActions.navigate(
      ERoute.TABS,
      {
        screen: ERoute.TAB_PROFILE,
        params: { screen: ERoute.ORDER_DETAILS, params, pop: true },
      },
      { pop: true },
    ),
  );

export const openReturnConfirmation = (params: ReturnOrderConfirmationParams): void =>
  navigationRef.dispatch(
    CommonActions.navigate(ERoute.RETURN_ORDER, {
      screen: ERoute.RETURN_ORDER_CONFIRMATION,
      params,
    }),
  );
