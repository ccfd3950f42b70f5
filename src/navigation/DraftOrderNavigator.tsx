import { createStackNavigator } from '@react-navigation/stack';

import { checkoutGroup } from './checkoutGroup';
import { overlayScreens } from './lazyScreens';
import type { DraftOrderParams } from './routeParams';
import { ERoute } from './routes';
import { screenLayout } from './screenLayout';
import { slideUpModal, headerlessStack } from './stackOptions';

const Stack = createStackNavigator<DraftOrderParams>();

export const DraftOrderNavigator = () => (
  <Stack.Navigator
    screenLayout={screenLayout}
    initialRouteName={ERoute.START_CHECKOUT}
    screenOptions={headerlessStack}
  >
    {checkoutGroup}
    <Stack.Screen
      name={ERoute.WEB_VIEW}
      component={overlayScreens[ERoute.WEB_VIEW]}
      options={slideUpModal}
    />
  </Stack.Navigator>
);
