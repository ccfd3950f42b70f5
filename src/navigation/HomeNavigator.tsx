import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';

import { HomeScreen } from '../features/home/HomeScreen';
import type { HomeStackParams } from './routeParams';
import { ERoute } from './routes';
import { screenLayout } from './screenLayout';
import { shopGroup } from './shopGroup';
import { slideFromRight } from './stackOptions';
import { useTabStackOptions } from './useTabStackOptions';

const Stack = createStackNavigator<HomeStackParams>();

type Spring = NonNullable<StackNavigationOptions['transitionSpec']>['open'];

const quickSpring: Spring = {
  animation: 'spring',
  config: {
    stiffness: 4000,
    damping: 250,
    mass: 3,
    overshootClamping: true,
    restDisplacementThreshold: 10,
    restSpeedThreshold: 10,
  },
};

const productOptions: StackNavigationOptions = {
  ...slideFromRight,
  transitionSpec: { open: quickSpring, close: quickSpring },
};

export const HomeNavigator = () => (
  <Stack.Navigator
    screenLayout={screenLayout}
    initialRouteName={ERoute.HOME}
    screenOptions={useTabStackOptions()}
  >
    <Stack.Screen name={ERoute.HOME} component={HomeScreen} />
    {shopGroup(productOptions)}
  </Stack.Navigator>
);
