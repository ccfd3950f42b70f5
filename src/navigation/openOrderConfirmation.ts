import { CommonActions, StackActions } from '@react-navigation/native';

import { navigationRef } from './navigationRef';
import type { OrderConfirmationParams } from './routeParams';
import { ERoute } from './routes';

const checkouts: readonly string[] = [ERoute.START_CHECKOUT, ERoute.START_CHECKOUT_MODAL];

/** Opens the confirmation in place of the checkout: nobody returns to what has been ordered. */
export const openOrderConfirmation = (params: OrderConfirmationParams): void =>
  navigationRef.dispatch((state) => {
    const confirmation = { screen: ERoute.DRAFT_ORDER_CONFIRMATION, params };
    const isBagOpen = state.routes.some(({ name }) => name === ERoute.BAG_CHECKOUT);
    return !isBagOpen && checkouts.includes(state.routes.at(-1)?.name ?? '')
      ? StackActions.replace(ERoute.BAG_CHECKOUT, confirmation)
      : CommonActions.navigate(ERoute.BAG_CHECKOUT, confirmation, { pop: true });
  });
