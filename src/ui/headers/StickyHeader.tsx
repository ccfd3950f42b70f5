import type { ReactNode } from 'react';
import { View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
} from 'react-native-reanimated';

import { Position } from '../../base/toast';
import { createStyles } from '../createStyles';
import { useDimensions } from '../layout/useDimensions';
import type { NotificationsKey } from '../toasts/notificationChannels';
import { Notifications } from '../toasts/NotificationsHost';
import { Typography } from '../Typography';
import { useUIThreadBoolean } from '../useUIThreadBoolean';
import { smallTitleOpacity, topContentTranslateY } from './collapsingTitle';
import { Header, type HeaderProps } from './Header';
import { LargeTitle } from './LargeTitle';

export type StickyHeaderProps = {
  title: string;
  /** Shows a large title until the content is scrolled. If false, the title is always small. */
  hideTitleOnScroll?: boolean;
  /** Shown below the large title, and moves together with it. */
  topContent?: ReactNode;
  /** How far the content is scrolled. */
  yOffset: SharedValue<number>;
  headerProps?: HeaderProps;
  titleTestID?: string;
  notificationsKey?: NotificationsKey;
};

/**
 * A header bar with toasts and a large title. Pin it to the top of a scroll view: the title collapses by
 * itself.
 */
export function StickyHeader({
  title,
  hideTitleOnScroll = true,
  topContent,
  yOffset,
  headerProps,
  titleTestID,
  notificationsKey,
}: StickyHeaderProps) {
  const { headerHeight, headerAndStatusBarHeight } = useDimensions();

  const titleStyle = useAnimatedStyle(() => ({
    opacity: hideTitleOnScroll ? smallTitleOpacity(yOffset.get(), headerAndStatusBarHeight) : 1,
  }));
  const topContentStyle = useAnimatedStyle(() => ({
    transform: [
      { translateY: topContentTranslateY(yOffset.get(), headerAndStatusBarHeight, headerHeight) },
    ],
  }));
  const hasSmallTitle = useDerivedValue(
    () => !hideTitleOnScroll || smallTitleOpacity(yOffset.get(), headerAndStatusBarHeight) === 1,
  );
  const isCollapsed = useUIThreadBoolean(hasSmallTitle, !hideTitleOnScroll);

  return (
    <>
      <View style={styles.bar}>
        <Header borderless {...headerProps}>
          <Animated.View aria-hidden={!isCollapsed} style={titleStyle}>
            <Typography
              size="sm"
              uppercase
              accessibilityRole={hideTitleOnScroll ? undefined : 'header'}
              testID={titleTestID}
              style={styles.title}
            >
              {title}
            </Typography>
          </Animated.View>
        </Header>
      </View>
      {notificationsKey ? (
        <Notifications
          notificationsKey={notificationsKey}
          positionStyles={{ [Position.TOP]: { top: headerAndStatusBarHeight } }}
        />
      ) : null}
      <Animated.View style={[styles.topContent, topContentStyle]}>
        {hideTitleOnScroll ? (
          <LargeTitle notificationsKey={notificationsKey}>{title}</LargeTitle>
        ) : null}
        {topContent}
      </Animated.View>
    </>
  );
}

const styles = createStyles({
  bar: { width: '100%', zIndex: 3 },
  title: { color: '$textColorPrimary' },
  topContent: { width: '100%', zIndex: 1, backgroundColor: '$backgroundColorDefault' },
});
