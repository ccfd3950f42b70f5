import { createStackNavigator } from '@react-navigation/stack';

import { useCheckoutPlace } from './checkoutPlace';
import { DraftOrderNavigator } from './DraftOrderNavigator';
import { checkoutScreens, overlayScreens } from './lazyScreens';
import type { BagCheckoutParams } from './routeParams';
import { ERoute } from './routes';
import { screenLayout } from './screenLayout';
import { slideFromRight, slideUpModal, headerlessStack } from './stackOptions';
import { usePreloadScreens } from './usePreloadScreens';

const Stack = createStackNavigator<BagCheckoutParams>();

const afterTheBag = [
  checkoutScreens[ERoute.START_CHECKOUT],
  checkoutScreens[ERoute.DRAFT_ORDER_CONFIRMATION],
];

export const BagCheckoutNavigator = () => {
  const { isInRoot } = useCheckoutPlace();
  usePreloadScreens(afterTheBag);
  return (
    <Stack.Navigator
      screenLayout={screenLayout}
      initialRouteName={ERoute.BAG}
      screenOptions={headerlessStack}
    >
      <Stack.Screen
        name={ERoute.BAG}
        component={overlayScreens[ERoute.BAG]}
        options={slideUpModal}
      />
      {!isInRoot && (
        <Stack.Screen
          name={ERoute.DRAFT_ORDER_CHECKOUT_SCREEN}
          component={DraftOrderNavigator}
          options={slideFromRight}
        />
      )}
      <Stack.Screen
        name={ERoute.DRAFT_ORDER_CONFIRMATION}
        component={checkoutScreens[ERoute.DRAFT_ORDER_CONFIRMATION]}
        options={slideFromRight}
      />
    </Stack.Navigator>
  );
};
