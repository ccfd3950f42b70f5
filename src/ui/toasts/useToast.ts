import { useEffect, useEffectEvent, useRef } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { Variant, type PendingToast } from '../../base/toast';
import { haptics } from '../../platform/haptics';
import { reanimatedEasings, timings } from '../timings';

export type Toast = PendingToast & {
  /** Its turn has come; the toasts behind it wait unseen. */
  isActive?: boolean;
  dismissToast: (id: number) => void;
};

/** How a toast comes and goes, and what its button does. */
export const useToast = ({
  id,
  variant = Variant.CONFIRMATION,
  onPress,
  onDismissed,
  haptic = true,
  dismissTimeout,
  isActive = false,
  dismissToast,
}: Toast) => {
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

  return { fade, pressButton };
};
