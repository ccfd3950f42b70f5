import { StackActions } from '@react-navigation/native';

import { openBag } from './openBag';
import { dispatchTo, findOpenScreen, closeScreensAbove } from './openScreens';
import { ERoute } from './routes';

/**
 * Closes the checkout and shows the bag. Does nothing if the checkout is already closed, or if the order's
 * confirmation covers it.
 */
export const openBagFromCheckout = (): void => {
  const inBag = findOpenScreen(ERoute.DRAFT_ORDER_CHECKOUT_SCREEN);
  const checkout =
    inBag ?? findOpenScreen(ERoute.START_CHECKOUT) ?? findOpenScreen(ERoute.START_CHECKOUT_MODAL);
  const last = checkout?.at(-1);
  if (!checkout || !last) return;
  const above = last.stack.routes.slice(last.position + 1);
  if (above.some(({ name }) => name === ERoute.DRAFT_ORDER_CONFIRMATION)) return;
  if (findOpenScreen(ERoute.BAG)) {
    openBag();
  } else if (closeScreensAbove(checkout)) {
    dispatchTo(
      last.stack,
      inBag
        ? StackActions.replace(ERoute.BAG)
        : StackActions.replace(ERoute.BAG_CHECKOUT, { screen: ERoute.BAG }),
    );
  }
};
