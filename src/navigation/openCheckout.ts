import { CommonActions } from '@react-navigation/native';

import { navigationRef } from './navigationRef';
import { isCheckoutInRoot, openCheckoutStep } from './openCheckoutStep';
import { ERoute } from './routes';

type CheckoutStart = {
  /** The SKU of each item's size, in the order of the bag. */
  skus: string[];
  cartToken: string | undefined;
  isLoggedIn: boolean;
  /** For analytics: the screen from which a guest comes to the login. */
  referringScreen?: string;
};

/**
 * Starts the checkout, from the bag or from a toast's button. A guest logs in first, and then sees the bag.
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
    // From the bag, the checkout slides in from the right as the next step, not from below.
    openCheckoutStep(ERoute.START_CHECKOUT, { skus, cartToken });
  }
};
