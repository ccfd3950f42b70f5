/*
 * Wraps a pressable component so that its presses pass through `useThrottleCallback`. Each
 * rendered instance has its own timer.
 */
import type { ComponentType } from 'react';
import type { GestureResponderEvent } from 'react-native';

import { useThrottleCallback } from './useThrottleCallback';

type PressableView = { onPress?: ((event: GestureResponderEvent) => void) | null };

/** Returns the same component, but it ignores repeated presses. */
export const withThrottle = <Props extends PressableView>(
  View: ComponentType<Props>,
  interval?: number,
) =>
  function Throttled(props: Props) {
    const { throttledCallback } = useThrottleCallback(props.onPress, interval);
    // `onPress` must follow the spread, or the original handler would replace the throttled one.
    return <View {...props} onPress={throttledCallback} />;
  };
