import { createStackNavigator } from '@react-navigation/stack';

import { useCheckoutPlace } from './checkoutPlace';
import { DraftOrderNavigator } from './DraftOrderNavigator';
import { checkoutScreens, overlayScreens } from './lateScreens';
import type { BagCheckoutParams } from './routeParams';
import { ERoute } from './routes';
import { screenLayout } from './screenLayout';
import { fromRight, modalUp, plainStack } from './stackOptions';
import { useNextScreens } from './useNextScreens';

const Stack = createStackNavigator<BagCheckoutParams>();

const afterTheBag = [
  checkoutScreens[ERoute.START_CHECKOUT],
  checkoutScreens[ERoute.DRAFT_ORDER_CONFIRMATION],
];

export const BagCheckoutNavigator = () => {
  const { isInRoot } = useCheckoutPlace();
  useNextScreens(afterTheBag);
  return (
    <Stack.Navigator
      screenLayout={screenLayout}
      initialRouteName={ERoute.BAG}
      screenOptions={plainStack}
    >
      <Stack.Screen name={ERoute.BAG} component={overlayScreens[ERoute.BAG]} options={modalUp} />
      {!isInRoot && (
        <Stack.Screen
          name={ERoute.DRAFT_ORDER_CHECKOUT_SCREEN}
          component={DraftOrderNavigator}
          options={fromRight}
        />
      )}
      <Stack.Screen
        name={ERoute.DRAFT_ORDER_CONFIRMATION}
        component={checkoutScreens[ERoute.DRAFT_ORDER_CONFIRMATION]}
        options={fromRight}
      />
    </Stack.Navigator>
  );
};
