import { CommonActions } from '@react-navigation/native';

import { fieldAt } from '../base/logs/fields';
import { navigationRef } from './navigationRef';
import type { OrderDetailsRouteParams, ReturnOrderConfirmationParams } from './routeParams';
import { ERoute } from './routes';

type OrderId = OrderDetailsRouteParams['orderId'];

/** In one of the order's forms, or back in its details. */
const isWithOrder = (orderId: OrderId) =>
  String(fieldAt(navigationRef.getCurrentRoute(), 'params', 'orderId')) === String(orderId);

/**
 * Closes what an order was changed in, and shows its details with what has become of it. A customer who has
 * gone elsewhere meanwhile stays there: then nothing opens, and the answer is false.
 */
export function openOrderDetails(params: OrderDetailsRouteParams): boolean {
  if (!isWithOrder(params.orderId)) return false;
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
  return true;
}

/** Opens what the shop says to a return that was begun at this order, by the same rule. */
export function openReturnConfirmation(
  orderId: OrderId,
  params: ReturnOrderConfirmationParams,
): boolean {
  if (!isWithOrder(orderId)) return false;
  navigationRef.navigate(ERoute.RETURN_ORDER, {
    screen: ERoute.RETURN_ORDER_CONFIRMATION,
    params,
  });
  return true;
}
