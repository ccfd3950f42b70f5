import { CommonActions, StackActions } from '@react-navigation/native';

import { navigationRef } from './navigationRef';
import { dispatchTo, findOpenScreen, closeScreensAbove } from './openScreens';
import type { OrderConfirmationParams } from './routeParams';
import { ERoute } from './routes';

const checkouts: readonly string[] = [ERoute.START_CHECKOUT, ERoute.START_CHECKOUT_MODAL];

/** Replaces the checkout by the confirmation, so that back doesn't lead to an order that has been placed. */
export const openOrderConfirmation = (params: OrderConfirmationParams): void => {
  const confirmation = { screen: ERoute.DRAFT_ORDER_CONFIRMATION, params };
  const stack = findOpenScreen(ERoute.BAG_CHECKOUT)?.at(-1)?.stack;
  if (stack) {
    // Opens the confirmation first and then closes the checkout above it, so that the bag isn't visible in
    // between.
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
