import { useEffect, useEffectEvent, useRef } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { haptics } from '../platform/haptics';
import { Button } from '../ui/Button';
import { createStyles } from '../ui/createStyles';
import { reanimatedEasings, timings } from '../ui/timings';
import { Typography } from '../ui/Typography';
import { Position, Variant, type PendingToast } from './toast';

type NotificationToastProps = PendingToast & {
  /** Its turn has come; the toasts behind it wait unseen. */
  isActive?: boolean;
  dismissToast: (id: number) => void;
};

export function NotificationToast({
  id,
  message,
  variant = Variant.CONFIRMATION,
  position = Position.TOP,
  ctaTitle,
  onPress,
  onDismissed,
  testID,
  haptic = true,
  dismissTimeout,
  positionStyles,
  isActive = false,
  dismissToast,
}: NotificationToastProps) {
  const opacity = useSharedValue(0);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const hasToldDismissal = useRef(false);

  /** Once, also when its button is pressed again while it fades, or before its time is over. */
  const tellDismissal = () => {
    if (hasToldDismissal.current) return;
    hasToldDismissal.current = true;
    onDismissed?.();
  };

  const leave = () => {
    clearTimeout(timer.current);
    const animation = { duration: timings.time300, easing: reanimatedEasings.easeOut };
    opacity.set(
      withTiming(0, animation, (isFinished) => {
        'worklet';
        if (isFinished) {
          scheduleOnRN(dismissToast, id);
        }
      }),
    );
    tellDismissal();
  };

  const pressButton = () => {
    if (onPress) {
      onPress();
      tellDismissal();
    } else {
      leave();
    }
  };

  const appear = useEffectEvent(() => {
    const usualTimeout = variant === Variant.ERROR && !onPress ? 0 : timings.time3000;
    const timeout = dismissTimeout ?? usualTimeout;
    opacity.set(withTiming(1, { duration: timings.time300, easing: reanimatedEasings.easeOut }));
    if (timeout > 0) {
      timer.current = setTimeout(leave, timeout);
    }
    if (haptic && variant === Variant.CONFIRMATION) {
      haptics.trigger('impactLight');
    }
  });

  useEffect(() => {
    if (isActive) {
      appear();
    }
    return () => clearTimeout(timer.current);
  }, [isActive]);

  const isInfo = variant === Variant.INFO;
  return (
    <Animated.View
      testID={testID}
      aria-hidden={!isActive}
      pointerEvents={isActive ? 'auto' : 'none'}
      style={[
        styles.band,
        colours[variant],
        edges[position],
        positionStyles?.[position],
        isActive && styles.active,
        fade,
      ]}
    >
      <Typography
        role="alert"
        accessibilityLiveRegion="polite"
        size="md"
        style={[styles.message, isInfo ? styles.darkText : styles.lightText]}
      >
        {message}
      </Typography>
      {ctaTitle ? (
        <Button
          title={ctaTitle}
          size="sm"
          variant={isInfo ? 'tertiary' : 'tertiaryInverted'}
          onPress={pressButton}
        />
      ) : null}
    </Animated.View>
  );
}

const styles = createStyles({
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    minHeight: '$unit * 8',
    flexDirection: 'row',
    alignItems: 'center',
  },
  active: { zIndex: 5 },
  message: { flex: 1, paddingVertical: '$unit * 2', paddingHorizontal: '$containerPadding' },
  lightText: { color: '$textColorInverted' },
  darkText: { color: '$textColorPrimary' },
});

const colours = createStyles({
  [Variant.CONFIRMATION]: { backgroundColor: '$backgroundColorInverted' },
  [Variant.ERROR]: { backgroundColor: '$backgroundColorError' },
  [Variant.INFO]: { backgroundColor: '$backgroundColorContainer' },
});

const edges = createStyles({
  [Position.TOP]: { top: 0 },
  [Position.BOTTOM]: { bottom: 0 },
});
