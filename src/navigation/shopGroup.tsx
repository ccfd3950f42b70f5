import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';

import { WishlistLandingScreen } from '../features/wishlist/WishlistLandingScreen';
import { BagCheckoutNavigator } from './BagCheckoutNavigator';
import { tabScreens } from './lazyScreens';
import type { ShopStackParams } from './routeParams';
import { ERoute } from './routes';
import { slideUpModal } from './stackOptions';

const { Group, Screen } = createStackNavigator<ShopStackParams>();

/** The screens that every tab has in its own stack. */
export const shopGroup = (productOptions?: StackNavigationOptions) => (
  <Group>
    <Screen name={ERoute.PRODUCT_LISTING} component={tabScreens[ERoute.PRODUCT_LISTING]} />
    <Screen
      name={ERoute.PRODUCT_DETAIL}
      component={tabScreens[ERoute.PRODUCT_DETAIL]}
      options={productOptions}
    />
    <Screen name={ERoute.WISHLIST_LANDING} component={WishlistLandingScreen} />
    <Screen name={ERoute.BAG_CHECKOUT} component={BagCheckoutNavigator} options={slideUpModal} />
  </Group>
);
