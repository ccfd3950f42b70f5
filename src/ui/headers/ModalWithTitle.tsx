import { type ReactNode, useRef } from 'react';
import { type ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { AndroidNavigationBackground } from '../AndroidNavigationBackground';
import { AutoScrollProvider } from '../layout/AutoScrollProvider';
import { useDimensions } from '../layout/useDimensions';
import { useCollapsingScroll } from './collapsingScroll';
import { sharedWithTitleStyles } from './sharedWithTitleStyles';
import { StickyHeader, type StickyHeaderProps } from './StickyHeader';
import { useScrollTracker } from './useScrollTracker';

type ModalWithTitleProps = Omit<StickyHeaderProps, 'yOffset'> & {
  /** Stays at the bottom while the rest scrolls. */
  footerContent?: ReactNode;
  /** Keeps room for the phone's own navigation bar. */
  avoidNavigationBar?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A screen whose content scrolls under a collapsing title. */
export function ModalWithTitle({
  footerContent,
  avoidNavigationBar = true,
  style,
  children,
  ...headerProps
}: ModalWithTitleProps) {
  const scrollViewRef = useRef<ScrollView & Animated.ScrollView>(null);
  const { yOffset, scrollHandler } = useScrollTracker();
  const { headerAndStatusBarHeight } = useDimensions();
  const { snapProps, pinProps, pinnedStyle } = useCollapsingScroll(
    scrollViewRef,
    headerAndStatusBarHeight,
  );
  return (
    <AutoScrollProvider scrollViewRef={scrollViewRef}>
      <View style={[sharedWithTitleStyles.container, style]}>
        <Animated.ScrollView
          {...snapProps}
          {...pinProps}
          ref={scrollViewRef}
          nestedScrollEnabled
          onScroll={scrollHandler}
          scrollEventThrottle={16}
          style={sharedWithTitleStyles.scrollView}
          contentContainerStyle={sharedWithTitleStyles.scrollViewContentContainer}
        >
          <View pointerEvents="box-none" style={pinnedStyle}>
            <StickyHeader {...headerProps} yOffset={yOffset} />
          </View>
          {children}
        </Animated.ScrollView>
        {footerContent}
        {avoidNavigationBar ? <AndroidNavigationBackground /> : null}
      </View>
    </AutoScrollProvider>
  );
}
