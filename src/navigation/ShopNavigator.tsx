import { createStackNavigator } from '@react-navigation/stack';

import type { ShopStackParams } from './routeParams';
import { ERoute } from './routes';
import { screenLayout } from './screenLayout';
import { shopGroup } from './shopGroup';
import { useTabStackOptions } from './useTabStackOptions';

const Stack = createStackNavigator<ShopStackParams>();

export const ShopNavigator = () => (
  <Stack.Navigator
    screenLayout={screenLayout}
    initialRouteName={ERoute.PRODUCT_LISTING}
    screenOptions={useTabStackOptions()}
  >
    {shopGroup()}
  </Stack.Navigator>
);
