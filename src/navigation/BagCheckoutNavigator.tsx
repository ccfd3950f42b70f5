import { createStackNavigator } from '@react-navigation/stack';

import { BagScreen } from '../features/bag/BagScreen';
import { OrderConfirmationScreen } from '../features/checkout/OrderConfirmationScreen';
import { useCheckoutPlace } from './checkoutPlace';
import { DraftOrderNavigator } from './DraftOrderNavigator';
import type { BagCheckoutParams } from './routeParams';
import { ERoute } from './routes';
import { screenLayout } from './screenLayout';
import { fromRight, modalUp, plainStack } from './stackOptions';
import { useEarlyCheckout } from './useEarlyCheckout';

const Stack = createStackNavigator<BagCheckoutParams>();

export const BagCheckoutNavigator = () => {
  const { isInRoot } = useCheckoutPlace();
  useEarlyCheckout();
  return (
    <Stack.Navigator
      screenLayout={screenLayout}
      initialRouteName={ERoute.BAG}
      screenOptions={plainStack}
    >
      <Stack.Screen name={ERoute.BAG} component={BagScreen} options={modalUp} />
      {!isInRoot && (
        <Stack.Screen
          name={ERoute.DRAFT_ORDER_CHECKOUT_SCREEN}
          component={DraftOrderNavigator}
          options={fromRight}
        />
      )}
      <Stack.Screen
        name={ERoute.DRAFT_ORDER_CONFIRMATION}
        component={OrderConfirmationScreen}
        options={fromRight}
      />
    </Stack.Navigator>
  );
};
