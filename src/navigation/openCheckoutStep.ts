import { CommonActions } from '@react-navigation/native';

import { navigationRef } from './navigationRef';
import type { DraftOrderParams } from './routeParams';
import { ERoute } from './routes';

type Step = keyof DraftOrderParams;

/** The checkout stands in the root's stack or in the bag's, as the flags of this start have it. */
export const isCheckoutInRoot = () =>
  navigationRef.getRootState()?.routeNames.includes(ERoute.START_CHECKOUT) ?? false;

/** Opens a step of the checkout, wherever the checkout stands. */
export const openCheckoutStep = <Name extends Step>(
  ...[step, params]: undefined extends DraftOrderParams[Name]
    ? [step: Name, params?: DraftOrderParams[Name]]
    : [step: Name, params: DraftOrderParams[Name]]
): void =>
  navigationRef.dispatch(
    isCheckoutInRoot()
      ? CommonActions.navigate(step, params)
      : CommonActions.navigate(ERoute.BAG_CHECKOUT, {
          screen: ERoute.DRAFT_ORDER_CHECKOUT_SCREEN,
          params: { screen: step, params },
        }),
  );
