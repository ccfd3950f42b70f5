import { CommonActions, StackActions } from '@react-navigation/native';

import { navigationRef } from './navigationRef';
import { dispatchTo, findOpenScreen, closeScreensAbove } from './openScreens';
import type { OrderConfirmationParams } from './routeParams';
import { ERoute } from './routes';

const checkouts: readonly string[] = [ERoute.START_CHECKOUT, ERoute.START_CHECKOUT_MODAL];

/** Opens the confirmation in place of the checkout: nobody returns to what has been ordered. */
export const openOrderConfirmation = (params: OrderConfirmationParams): void => {
  const confirmation = { screen: ERoute.DRAFT_ORDER_CONFIRMATION, params };
  const stack = findOpenScreen(ERoute.BAG_CHECKOUT)?.at(-1)?.stack;
  if (stack) {
    // First beneath the checkout, so that the ordered bag isn't seen between the two.
    dispatchTo(stack, CommonActions.navigate(ERoute.BAG_CHECKOUT, confirmation, { pop: true }));
    const bag = findOpenScreen(ERoute.BAG_CHECKOUT);
    if (bag) closeScreensAbove(bag);
    return;
  }
  navigationRef.dispatch((state) =>
    checkouts.includes(state.routes.at(-1)?.name ?? '')
      ? StackActions.replace(ERoute.BAG_CHECKOUT, confirmation)
      : CommonActions.navigate(ERoute.BAG_CHECKOUT, confirmation, { pop: true }),
  );
};
