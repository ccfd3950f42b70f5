import type {
  BottomTabNavigationEventMap,
  BottomTabNavigationOptions,
  BottomTabNavigatorProps,
  BottomTabTypeBag,
} from '@react-navigation/bottom-tabs';
import {
  createNavigatorFactory,
  type ParamListBase,
  type TabActionHelpers,
  type TabNavigationState,
  TabRouter,
  type TabRouterOptions,
  type TypedNavigator,
  useNavigationBuilder,
} from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { absoluteFill, createStyles } from '../ui/createStyles';

/**
 * React Navigation's own tabs are slow in browsers: each switch changes `pointerEvents`, which restyles a
 * whole tab.
 */
const BrowserTabs = ({ tabBar, ...props }: BottomTabNavigatorProps) => {
  const { state, descriptors, navigation, render } = useNavigationBuilder<
    TabNavigationState<ParamListBase>,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    BottomTabNavigationOptions,
    BottomTabNavigationEventMap
  >(TabRouter, props);
  const insets = useSafeAreaInsets();
  const open = state.routes[state.index]?.key ?? '';
  const [opened, setOpened] = useState([open]);
  if (!opened.includes(open)) setOpened([...opened, open]);
  return render(
    <View style={styles.place}>
      {/* The bar comes first, so that the Tab key reaches it before a whole page of products. */}
      {tabBar?.({ state, descriptors, navigation, insets })}
      {state.routes
        .filter(({ key }) => opened.includes(key))
        .map(({ key }) => (
          <View
            key={key}
            aria-hidden={key !== open}
            style={[styles.tab, key === open && styles.open]}
          >
            {descriptors[key]?.render()}
          </View>
        ))}
    </View>,
  );
};

export const createTabNavigator = <const ParamList extends ParamListBase>(): TypedNavigator<
  BottomTabTypeBag<ParamList>
> => createNavigatorFactory(BrowserTabs)();

const styles = createStyles({
  // Not `hidden`, because browsers can still scroll such a view: the page would move up.
  place: { flex: 1, ...({ overflow: 'clip' } as object) },
  tab: { ...absoluteFill, zIndex: -1 },
  open: { zIndex: 0 },
});
