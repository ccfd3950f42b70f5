import { createStackNavigator } from '@react-navigation/stack';

import { overlayScreens } from './lazyScreens';
import type { ShopStackParams } from './routeParams';
import { ERoute } from './routes';
import { screenLayout } from './screenLayout';
import { shopGroup } from './shopGroup';
import { usePreloadScreens } from './usePreloadScreens';
import { useTabStackOptions } from './useTabStackOptions';

const Stack = createStackNavigator<ShopStackParams>();

const afterTheListing = [overlayScreens[ERoute.FILTERS]];

export const ShopNavigator = () => {
  usePreloadScreens(afterTheListing);
  return (
    <Stack.Navigator
      screenLayout={screenLayout}
      initialRouteName={ERoute.PRODUCT_LISTING}
      screenOptions={useTabStackOptions()}
    >
      {shopGroup()}
    </Stack.Navigator>
  );
};
