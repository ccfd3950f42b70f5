import { createStackNavigator } from '@react-navigation/stack';

import { checkoutGroup } from './checkoutGroup';
import { overlayScreens } from './lateScreens';
import type { DraftOrderParams } from './routeParams';
import { ERoute } from './routes';
import { screenLayout } from './screenLayout';
import { modalUp, plainStack } from './stackOptions';

const Stack = createStackNavigator<DraftOrderParams>();

export const DraftOrderNavigator = () => (
  <Stack.Navigator
    screenLayout={screenLayout}
    initialRouteName={ERoute.START_CHECKOUT}
    screenOptions={plainStack}
  >
    {checkoutGroup}
    <Stack.Screen
      name={ERoute.WEB_VIEW}
      component={overlayScreens[ERoute.WEB_VIEW]}
      options={modalUp}
    />
  </Stack.Navigator>
);
