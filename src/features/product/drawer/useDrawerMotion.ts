import { useRef, useState } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import {
  useAnimatedReaction,
  useAnimatedScrollHandler,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import type Animated from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';

import { useDimensions } from '../../../ui/layout/useDimensions';
import { reanimatedEasings, timings } from '../../../ui/timings';
import { followFinger, settleDrawer } from './drawerMotion';

const motion = { duration: timings.time300, easing: reanimatedEasings.easeOut };

type DrawerMotionInput = {
  /** The height of the closed drawer. */
  height: number;
  disabled: boolean;
};

/** Lets the customer pull the drawer up and down. The gesture runs on the UI thread. */
export const useDrawerMotion = ({ height, disabled }: DrawerMotionInput) => {
  const frame = useSafeAreaFrame();
  const { headerAndStatusBarHeight: openTop } = useDimensions();
  const initialTop = frame.height - height;
  const way = initialTop - openTop;

  /** 0 while the drawer is closed, 1 while it is open. */
  const animationValue = useSharedValue(0);
  const scrollY = useSharedValue(0);
  const start = useSharedValue(0);
  const isPulled = useSharedValue(false);
  const [isInHand, setIsInHand] = useState(false);
  const scrollViewRef = useRef<Animated.ScrollView>(null);

  // Changes only when the drawer is fully open or closed: a render would slow the animation down.
  const [isOpen, setIsOpen] = useState(false);
  useAnimatedReaction(
    () => animationValue.get(),
    (value, last) => {
      if (value !== last && (value === 0 || value === 1)) scheduleOnRN(setIsOpen, value === 1);
    },
  );

  const gesture = Gesture.Pan()
    .enabled(!disabled)
    .activeOffsetY([-10, 10])
    .failOffsetX([-20, 20])
    .onStart(() => {
      // If the details are scrolled down, the finger scrolls them and doesn't move the drawer.
      isPulled.set(animationValue.get() < 1 || scrollY.get() <= 0);
      start.set(animationValue.get());
      if (isPulled.get()) scheduleOnRN(setIsInHand, true);
    })
    .onUpdate(({ translationY }) => {
      if (isPulled.get()) animationValue.set(followFinger(start.get(), translationY, way));
    })
    .onFinalize(({ velocityY }) => {
      if (!isPulled.get()) return;
      isPulled.set(false);
      const rest = settleDrawer(start.get(), animationValue.get(), velocityY, way);
      animationValue.set(withTiming(rest, motion));
      scheduleOnRN(setIsInHand, false);
    });

  const handleScroll = useAnimatedScrollHandler((event) => {
    scrollY.set(event.contentOffset.y);
  });

  const isAtTop = () => scrollY.get() <= 0;

  return {
    animationValue,
    initialTop,
    openTop,
    isOpen,
    /** Whether a finger is moving the drawer. */
    isInHand,
    gesture,
    scrollViewRef,
    handleScroll,
    isAtTop,
    handleToggle: () => animationValue.set(withTiming(isOpen ? 0 : 1, motion)),
    /** If the details are scrolled down, the first press only scrolls back to the top. */
    handleHeaderPress: () => {
      if (isAtTop()) animationValue.set(withTiming(0, motion));
      else scrollViewRef.current?.scrollTo({ y: 0, animated: true });
    },
  };
};

export type DrawerMotion = ReturnType<typeof useDrawerMotion>;
