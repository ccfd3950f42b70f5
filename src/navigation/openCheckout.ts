import { CommonActions } from '@react-navigation/native';

import { navigationRef } from './navigationRef';
import { isCheckoutInRoot, openCheckoutStep } from './openCheckoutStep';
import { ERoute } from './routes';

type CheckoutStart = {
  /** The size skus of the pieces, in the bag's order. */
  skus: string[];
  cartToken: string | undefined;
  isLoggedIn: boolean;
  /** What the login reports as the screen that sent a guest. */
  referringScreen?: string;
};

/**
 * Begins the checkout, from the bag or from a toast's button. A guest logs in first and finds the bag
 * afterwards.
 */
export const openCheckout = ({
  skus,
  cartToken,
  isLoggedIn,
  referringScreen,
}: CheckoutStart): void => {
  if (!isLoggedIn) {
    navigationRef.dispatch(
      CommonActions.navigate(ERoute.LOGIN_REGISTER, {
        login_redirect: 'shopping-bag',
        referringScreen,
      }),
    );
  } else if (isCheckoutInRoot() && navigationRef.getCurrentRoute()?.name !== ERoute.BAG) {
    navigationRef.dispatch(
      CommonActions.navigate(ERoute.START_CHECKOUT_MODAL, { skus, cartToken }),
    );
  } else {
    // After the bag the checkout is the next step, and slides in as such.
    openCheckoutStep(ERoute.START_CHECKOUT, { skus, cartToken });
  }
};
