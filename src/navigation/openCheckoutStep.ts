import { CommonActions } from '@react-navigation/native';

import { navigationRef } from './navigationRef';
import { dispatchTo, findOpenScreen, closeScreensAbove } from './openScreens';
import type { DraftOrderParams } from './routeParams';
import { ERoute } from './routes';

type Step = keyof DraftOrderParams;

/** A feature flag decides at the start whether the root stack or the bag's stack contains the checkout. */
export const isCheckoutInRoot = () =>
  navigationRef.getRootState()?.routeNames.includes(ERoute.START_CHECKOUT) ?? false;

/**
 * Opens a step of the checkout over the current screen, in the stack that contains the checkout. If the step
 * is already open, returns to it and replaces only the parameters that are in `params`.
 */
export const openCheckoutStep = <Name extends Step>(
  ...[step, params]: undefined extends DraftOrderParams[Name]
    ? [step: Name, params?: DraftOrderParams[Name]]
    : [step: Name, params: DraftOrderParams[Name]]
): void => {
  const root = navigationRef.getRootState();
  const options = { pop: true, merge: true };
  if (root && isCheckoutInRoot()) {
    const isModal = step === ERoute.START_CHECKOUT && findOpenScreen(ERoute.START_CHECKOUT_MODAL);
    const name = isModal ? ERoute.START_CHECKOUT_MODAL : step;
    dispatchTo(root, CommonActions.navigate(name, params, options));
    return;
  }
  const bag = findOpenScreen(ERoute.BAG_CHECKOUT);
  if (bag && !closeScreensAbove(bag)) return;
  const checkout = findOpenScreen(ERoute.DRAFT_ORDER_CHECKOUT_SCREEN)?.at(-1);
  const steps = checkout?.stack.routes[checkout.position]?.state;
  if (steps) {
    dispatchTo(steps, CommonActions.navigate(step, params, options));
  } else {
    navigationRef.dispatch(
      CommonActions.navigate(ERoute.BAG_CHECKOUT, {
        screen: ERoute.DRAFT_ORDER_CHECKOUT_SCREEN,
        params: { screen: step, params },
      }),
    );
  }
};
