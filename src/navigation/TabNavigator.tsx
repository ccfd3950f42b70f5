import type { RouteProp } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { createContext } from '../base/createContext';
import { getNestedField } from '../base/logs/unknownRecord';
import { QuentaModule } from '../base/quenta/quentaModule';
import { useTranslation } from '../i18n/useTranslation';
import { splashModule } from '../platform/splashModule';
import { appTestIDs } from '../ui/testIDs';
import { BottomNavigation } from './BottomNavigation';
import { createTabNavigator } from './createTabNavigator';
import { HomeNavigator } from './HomeNavigator';
import { ProfileNavigator } from './ProfileNavigator';
import type { RootStackParams, TabParams } from './routeParams';
import { ERoute } from './routes';
import { screenLayout } from './screenLayout';
import { ShopNavigator } from './ShopNavigator';

const Tab = createTabNavigator<TabParams>();

const { Provider, useContext } = createContext<{ nested: unknown }>();

/** @public Returns the `nested` parameter with which the tabs were opened. */
export const useTabNavigator = useContext;

type Props = { route: RouteProp<RootStackParams, typeof ERoute.TABS> };

export function TabNavigator({ route }: Props) {
  QuentaModule.trackLaunchPerformance('TabNavigatorReady');
  const { t } = useTranslation();
  const isLaidOut = useRef(false);
  const nested = getNestedField(route.params, 'params', 'nested');

  const handleLayout = () => {
    if (!isLaidOut.current) {
      isLaidOut.current = true;
      splashModule.hideSplash();
    }
  };

  return (
    <Provider value={{ nested }}>
      <View style={StyleSheet.absoluteFill} onLayout={handleLayout}>
        <Tab.Navigator
          screenLayout={screenLayout}
          initialRouteName={ERoute.TAB_HOME}
          screenOptions={{ headerShown: false }}
          tabBar={(props) => <BottomNavigation {...props} />}
        >
          <Tab.Screen
            name={ERoute.TAB_HOME}
            component={HomeNavigator}
            options={{
              tabBarLabel: t('mainNavigation.home'),
              tabBarButtonTestID: appTestIDs.Home.homeButton,
            }}
          />
          <Tab.Screen
            name={ERoute.TAB_SHOP}
            component={ShopNavigator}
            options={{
              tabBarLabel: t('mainNavigation.shop'),
              tabBarButtonTestID: appTestIDs.Home.shopButton,
            }}
          />
          <Tab.Screen
            name={ERoute.TAB_PROFILE}
            component={ProfileNavigator}
            options={{
              tabBarLabel: t('mainNavigation.profile'),
              tabBarButtonTestID: appTestIDs.Home.profileButton,
            }}
          />
        </Tab.Navigator>
      </View>
    </Provider>
  );
}
