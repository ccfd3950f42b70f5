import { type ReactNode, useRef } from 'react';
import { Pressable, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { inertProps } from '../../../ui/inertProps';
import { useDimensions } from '../../../ui/layout/useDimensions';
import { styleVariables } from '../../../ui/styleVariables';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { usePreventScrollOnPull } from '../../../ui/usePreventScrollOnPull';
import type { DrawerMotion } from './useDrawerMotion';

const { $dividerColor } = styleVariables;
const CLEAR_DIVIDER = 'rgba(243, 243, 243, 0)';

type ProductDescriptionDrawerProps = {
  motion: DrawerMotion;
  /** 0 normally, 1 while the gallery is in full screen. */
  animatedHiddenValue: SharedValue<number>;
  disabled: boolean;
  /** The height of the part that is visible while the drawer is closed. */
  labelsHeight: number;
  /** Brand, name, price and buttons. */
  labels: ReactNode;
  /** The details, which only the open drawer shows. */
  children: ReactNode;
};

/** A drawer at the bottom of the product page. While it is closed, it shows only `labels`. */
export function ProductDescriptionDrawer({
  motion,
  animatedHiddenValue,
  disabled,
  labelsHeight,
  labels,
  children,
}: ProductDescriptionDrawerProps) {
  const { t } = useTranslation();
  const { height: screenHeight } = useSafeAreaFrame();
  const { mainNavBarHeight } = useDimensions();
  const { animationValue, initialTop, openTop, isOpen, isAtTop } = motion;
  const { gesture: pan, scrollViewRef, handleScroll, handleToggle } = motion;

  const drawerStyle = useAnimatedStyle(() => {
    const opened = animationValue.get();
    const hidden = animatedHiddenValue.get();
    const shown = initialTop + (openTop - initialTop) * opened;
    return {
      opacity: 1 - hidden,
      borderColor: interpolateColor(opened, [0, 1], [$dividerColor, CLEAR_DIVIDER]),
      transform: [{ translateY: shown + (screenHeight - shown) * hidden }],
    };
  });
  const infoStyle = useAnimatedStyle(() => {
    const opened = animationValue.get();
    // Without `display`, screen readers and keyboards would find the details below the edge of the screen.
    return { opacity: opened, display: opened > 0 ? 'flex' : 'none' };
  });

  const surface = useRef<View>(null);
  usePreventScrollOnPull(surface, () => {
    if (!isOpen) return 'both';
    return isAtTop() ? 'down' : 'none';
  });
  const scroll = Gesture.Native();

  return (
    <Animated.View
      {...inertProps(disabled)}
      style={[styles.drawer, { height: screenHeight - openTop }, drawerStyle]}
    >
      <GestureDetector gesture={pan.simultaneousWithExternalGesture(scroll)} touchAction="auto">
        <View ref={surface} style={styles.surface}>
          <Touchable
            accessibilityLabel={t(isOpen ? 'header.close' : 'detailCell.itemInfoTitle')}
            aria-expanded={isOpen}
            disabled={disabled}
            onPress={handleToggle}
            style={styles.handle}
          >
            {isOpen ? null : <View style={styles.bar} />}
          </Touchable>
          <GestureDetector gesture={scroll} touchAction="auto">
            <Animated.ScrollView
              ref={scrollViewRef}
              onScroll={handleScroll}
              scrollEventThrottle={16}
              scrollEnabled={isOpen}
              bounces={false}
              overScrollMode="never"
              showsVerticalScrollIndicator={false}
              contentContainerStyle={styles.content}
            >
              <Pressable
                // Keyboards and screen readers use the handle above instead.
                accessible={false}
                tabIndex={-1}
                // `disabled` can't be used here: screen readers would treat the buttons inside as disabled,
                // too.
                onPress={isOpen || disabled ? undefined : handleToggle}
              >
                <View
                  testID={appTestIDs.PDP.productDesc}
                  style={{ height: labelsHeight, paddingBottom: mainNavBarHeight }}
                >
                  {labels}
                </View>
                <Animated.View style={[{ marginTop: -mainNavBarHeight }, infoStyle]}>
                  {children}
                </Animated.View>
              </Pressable>
            </Animated.ScrollView>
          </GestureDetector>
        </View>
      </GestureDetector>
    </Animated.View>
  );
}

const styles = createStyles({
  drawer: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    backgroundColor: '$backgroundColorDefault',
    borderTopWidth: 1,
  },
  surface: { flex: 1 },
  content: {
    paddingTop: '$unit * 4',
    paddingBottom: '$unit * 9',
    paddingHorizontal: '$containerPadding',
  },
  // The handle comes first in the tree, so that the Tab key leads from it into the opened drawer.
  handle: { position: 'absolute', zIndex: 1, top: 0, left: 0, right: 0, height: '$unit * 3' },
  bar: {
    width: '$unit * 12',
    height: 2,
    marginTop: 7,
    alignSelf: 'center',
    backgroundColor: '$dividerColor',
  },
});
