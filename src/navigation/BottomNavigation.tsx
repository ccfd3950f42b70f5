import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { createStyles } from '../ui/createStyles';
import { useDimensions } from '../ui/layout/useDimensions';
import { appTestIDs } from '../ui/testIDs';
import { reanimatedEasings, timings } from '../ui/timings';
import { BottomNavigationItem } from './BottomNavigationItem';
import { ERoute } from './routes';

const motion = { duration: timings.time100, easing: reanimatedEasings.easeOut };

type StackRoute = { name: string; params?: object };

/** Whether the top screen of a tab has its own bar in place of the tab bar. */
const isBarHidden = (topScreen: StackRoute | undefined): boolean => {
  switch (topScreen?.name) {
    case ERoute.PRODUCT_DETAIL:
    case ERoute.BAG_CHECKOUT:
      return true;
    case ERoute.WISHLIST_LANDING:
      return topScreen.params !== undefined && 'isEditing' in topScreen.params
        ? topScreen.params.isEditing === true
        : false;
    default:
      return false;
  }
};

export const BottomNavigation = ({ state, descriptors, navigation }: BottomTabBarProps) => {
  const { mainNavBarHeight, bottomNavHeight } = useDimensions();
  const isHidden = isBarHidden(state.routes[state.index]?.state?.routes.at(-1));

  // 0 is shown, 1 is hidden.
  const hiding = useSharedValue(isHidden ? 1 : 0);
  useEffect(() => {
    hiding.set(withTiming(isHidden ? 1 : 0, motion));
  }, [hiding, isHidden]);
  const position = useAnimatedStyle(() => ({
    opacity: 1 - hiding.get(),
    transform: [{ translateY: hiding.get() * bottomNavHeight }],
  }));

  return (
    <Animated.View
      accessibilityRole="tablist"
      aria-hidden={isHidden}
      pointerEvents={isHidden ? 'none' : 'auto'}
      style={[styles.bar, { paddingBottom: mainNavBarHeight }, position]}
      testID={appTestIDs.BottomNavigation.container}
    >
      <View style={styles.divider} />
      {state.routes.map((route, index) => (
        <BottomNavigationItem
          key={route.key}
          descriptors={descriptors}
          index={index}
          isHidden={isHidden}
          navigation={navigation}
          route={route}
          state={state}
        />
      ))}
    </Animated.View>
  );
};

const styles = createStyles({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    zIndex: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: '$unit * 2',
    backgroundColor: '$backgroundColorDefault',
  },
  // Not a border: a border would make the bar higher than the space that screens leave for it.
  divider: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 1,
    backgroundColor: '$dividerColor',
  },
});
