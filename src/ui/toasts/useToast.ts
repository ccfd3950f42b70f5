import { useEffect, useEffectEvent, useRef } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { Variant, type PendingToast } from '../../base/toast';
import { reanimatedEasings, timings } from '../timings';
import { useNotification } from './notifications';

export type Toast = PendingToast & {
  dismissToast: (id: number) => void;
  /** Called with 0 when the toast has gone. */
  onHeightChange: (height: number) => void;
};

/** How long a toast is shown if it disappears by itself, in milliseconds. */
export const TOAST_DURATION = timings.time3000;

/** The initial opacity: Android doesn't read out a text that is fully transparent when it appears. */
const ALMOST_CLEAR = 0.01;

/** Fades a toast in and out, and handles its button. */
export const useToast = ({
  id,
  variant = Variant.CONFIRMATION,
  onPress,
  onDismissed,
  haptic = true,
  dismissTimeout,
  dismissToast,
  onHeightChange,
}: Toast) => {
  const { vibrateOnce } = useNotification();
  const opacity = useSharedValue(ALMOST_CLEAR);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isDismissalReported = useRef(false);

  /** Calls `onDismissed` only once: the button can be pressed again while the toast fades out. */
  const reportDismissal = () => {
    if (isDismissalReported.current) return;
    isDismissalReported.current = true;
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
    reportDismissal();
  };

  const pressButton = () => {
    if (onPress) {
      onPress();
      reportDismissal();
    } else {
      leave();
    }
  };

  const appear = useEffectEvent(() => {
    const usualTimeout = variant === Variant.ERROR && !onPress ? 0 : TOAST_DURATION;
    const timeout = dismissTimeout ?? usualTimeout;
    opacity.set(withTiming(1, { duration: timings.time300, easing: reanimatedEasings.easeOut }));
    if (timeout > 0) {
      timer.current = setTimeout(leave, timeout);
    }
    if (haptic && variant === Variant.CONFIRMATION) vibrateOnce(id);
  });

  const vanish = useEffectEvent(() => {
    clearTimeout(timer.current);
    onHeightChange(0);
  });
  useEffect(() => {
    appear();
    return () => vanish();
  }, []);

  return { fade, pressButton };
};
