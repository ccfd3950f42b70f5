import { StackActions } from '@react-navigation/native';

import { openBag } from './openBag';
import { dispatchTo, findOpenScreen, closeScreensAbove } from './openScreens';
import { ERoute } from './routes';

/**
 * Ends the checkout in the bag, from whichever step and however it was opened. Without a bag beneath it,
 * the bag takes its place: nobody returns to a checkout that has to be begun anew. One that has gone, or
 * lies under the confirmation of its order, leads nowhere.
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
