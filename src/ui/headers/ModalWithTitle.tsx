import { type ReactNode, type RefObject, useRef } from 'react';
import { type ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import Animated, { useDerivedValue } from 'react-native-reanimated';

import { AndroidNavigationBackground } from '../AndroidNavigationBackground';
import { createStyles } from '../createStyles';
import { useKeyboardOverlap } from '../forms/useKeyboard';
import { AutoScrollProvider } from '../layout/AutoScrollProvider';
import { ScrollPriority } from '../layout/ScrollPriority';
import { useDimensions } from '../layout/useDimensions';
import { useUIThreadBoolean } from '../useUIThreadBoolean';
import { useCollapsingScroll } from './collapsingScroll';
import { sharedWithTitleStyles } from './sharedWithTitleStyles';
import { StickyHeader, type StickyHeaderProps } from './StickyHeader';
import { useScrollTracker } from './useScrollTracker';

type ModalWithTitleProps = Omit<StickyHeaderProps, 'yOffset'> & {
  /** Stays at the bottom while the rest scrolls. */
  footerContent?: ReactNode;
  /** Leaves space for the phone's own navigation bar. */
  avoidNavigationBar?: boolean;
  /** Shrinks the content while the keyboard is open. Buttons work without closing the keyboard first. */
  avoidKeyboard?: boolean;
  scrollViewRef?: RefObject<(ScrollView & Animated.ScrollView) | null>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/**
 * Gives the footer at least the height that the keyboard covers. The scroll view above then ends above the
 * keyboard.
 */
const CoveredFooter = ({ children }: { children: ReactNode }) => (
  <View style={[styles.coveredFooter, { minHeight: useKeyboardOverlap() }]}>{children}</View>
);

/** A screen whose content scrolls under a collapsing title. */
export function ModalWithTitle({
  footerContent,
  avoidNavigationBar = true,
  avoidKeyboard = false,
  scrollViewRef: givenRef,
  style,
  children,
  ...headerProps
}: ModalWithTitleProps) {
  const ownRef = useRef<ScrollView & Animated.ScrollView>(null);
  const scrollViewRef = givenRef ?? ownRef;
  const { yOffset, scrollHandler } = useScrollTracker();
  const isScrolled = useUIThreadBoolean(useDerivedValue(() => yOffset.get() > 0));
  const { headerAndStatusBarHeight } = useDimensions();
  const { snapProps, pinProps, pinnedStyle } = useCollapsingScroll(
    scrollViewRef,
    headerAndStatusBarHeight,
  );
  return (
    <AutoScrollProvider scrollViewRef={scrollViewRef}>
      <View style={[sharedWithTitleStyles.container, style]}>
        <ScrollPriority direction="vertical" canScroll={isScrolled}>
          <Animated.ScrollView
            {...snapProps}
            {...pinProps}
            ref={scrollViewRef}
            nestedScrollEnabled
            keyboardShouldPersistTaps={avoidKeyboard ? 'handled' : undefined}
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
        </ScrollPriority>
        {avoidKeyboard ? <CoveredFooter>{footerContent}</CoveredFooter> : footerContent}
        {avoidNavigationBar ? <AndroidNavigationBackground /> : null}
      </View>
    </AutoScrollProvider>
  );
}

const styles = createStyles({ coveredFooter: { justifyContent: 'flex-end' } });
