import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { CommonActions } from '@react-navigation/native';
import { View } from 'react-native';

import { EventType } from '../telemetry/analytics/events';
import { logAppEvent } from '../telemetry/analytics/logAppEvent';
import { createStyles } from '../ui/createStyles';
import { BOTTOM_NAVIGATION_HEIGHT } from '../ui/styleVariables';
import { Touchable } from '../ui/Touchable';
import { Typography } from '../ui/Typography';
import { getActiveRouteName } from './getActiveRouteName';
import { navigationRef } from './navigationRef';
import { ERoute } from './routes';

type Props = Pick<BottomTabBarProps, 'state' | 'descriptors' | 'navigation'> & {
  route: BottomTabBarProps['state']['routes'][number];
  index: number;
  isHidden: boolean;
};

const pressEvents = {
  [ERoute.TAB_HOME]: EventType.HomeTabClicked,
  [ERoute.TAB_SHOP]: EventType.ShopTabClicked,
  [ERoute.TAB_PROFILE]: EventType.ProfileTabClicked,
};

const isTab = (name: string): name is keyof typeof pressEvents => name in pressEvents;

export const BottomNavigationItem = ({
  state,
  descriptors,
  navigation,
  route,
  index,
  isHidden,
}: Props) => {
  const isSelected = state.index === index;
  const { tabBarLabel, title, tabBarAccessibilityLabel, tabBarButtonTestID } =
    descriptors[route.key]?.options ?? {};
  const label = typeof tabBarLabel === 'string' ? tabBarLabel : (title ?? route.name);

  const handlePress = () => {
    const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
    if (isSelected || event.defaultPrevented) {
      return;
    }
    if (isTab(route.name)) {
      void logAppEvent(pressEvents[route.name], getActiveRouteName(navigationRef.getRootState()));
    }
    // Without `route.params`, `navigate` would remove the tab's parameters.
    navigation.dispatch({
      ...CommonActions.navigate(route.name, route.params),
      target: state.key,
    });
  };

  return (
    <Touchable
      accessibilityLabel={tabBarAccessibilityLabel}
      accessibilityRole="tab"
      accessibilityState={{ selected: isSelected }}
      aria-selected={isSelected}
      onPress={handlePress}
      style={styles.button}
      tabIndex={isHidden ? -1 : 0}
      testID={tabBarButtonTestID}
    >
      <Typography size="sm" uppercase>
        {label}
      </Typography>
      <View style={styles.slot}>{isSelected && <View style={styles.dot} />}</View>
    </Touchable>
  );
};

const styles = createStyles({
  button: {
    flex: 1,
    height: BOTTOM_NAVIGATION_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: '$unit * 3',
    paddingBottom: '$unit * 2',
  },
  slot: { height: 3, marginTop: 3 },
  dot: { width: 3, height: 3, borderRadius: 1.5, backgroundColor: '$textColorPrimary' },
});
