import { createStackNavigator } from '@react-navigation/stack';

import { checkoutScreens } from './lazyScreens';
import type { DraftOrderParams } from './routeParams';
import { ERoute } from './routes';
import { slideFromRight, slideUpModal } from './stackOptions';

const { Group, Screen } = createStackNavigator<DraftOrderParams>();

/**
 * The steps of the checkout. `useCheckoutPlace` says whether the root stack or the bag's stack contains them.
 */
export const checkoutGroup = (
  <Group screenOptions={slideFromRight}>
    <Screen name={ERoute.START_CHECKOUT} component={checkoutScreens[ERoute.START_CHECKOUT]} />
    <Screen name={ERoute.ADD_CREDIT_CARD} component={checkoutScreens[ERoute.ADD_CREDIT_CARD]} />
    <Screen name={ERoute.ADD_PROMO_CODE} component={checkoutScreens[ERoute.ADD_PROMO_CODE]} />
    <Screen
      name={ERoute.SELECT_PAYMENT_METHOD}
      component={checkoutScreens[ERoute.SELECT_PAYMENT_METHOD]}
    />
    <Screen
      name={ERoute.SELECT_DELIVERY_METHOD}
      component={checkoutScreens[ERoute.SELECT_DELIVERY_METHOD]}
    />
    <Screen name={ERoute.REVERIFY_CVV} component={checkoutScreens[ERoute.REVERIFY_CVV]} />
    <Screen
      name={ERoute.NEW_BILLING_ADDRESS}
      component={checkoutScreens[ERoute.NEW_BILLING_ADDRESS]}
      options={slideUpModal}
    />
    <Screen
      name={ERoute.NEW_SHIPPING_ADDRESS}
      component={checkoutScreens[ERoute.NEW_SHIPPING_ADDRESS]}
      options={slideUpModal}
    />
    <Screen
      name={ERoute.EDIT_ADDRESS}
      component={checkoutScreens[ERoute.EDIT_ADDRESS]}
      options={slideUpModal}
    />
    <Screen
      name={ERoute.SELECT_BILLING_ADDRESS}
      component={checkoutScreens[ERoute.SELECT_BILLING_ADDRESS]}
    />
    <Screen
      name={ERoute.SELECT_SHIPPING_ADDRESS}
      component={checkoutScreens[ERoute.SELECT_SHIPPING_ADDRESS]}
    />
  </Group>
);
