import { useEffect } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  ReduceMotion,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { createStyles } from '../createStyles';
import { reanimatedEasings, timings } from '../timings';
import { Typography } from '../Typography';
import { useAnnouncement } from '../useAnnouncement';

type LoadingIndicatorProps = {
  active?: boolean;
  /** White, for dark backgrounds. */
  inverted?: boolean;
  label?: string;
  /** Phones' screen readers read out the label, unless the wait is short. */
  isAnnounced?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function LoadingIndicator({
  active = true,
  inverted = false,
  label,
  isAnnounced = true,
  style,
}: LoadingIndicatorProps) {
  const scale = useSharedValue(0);
  const isStill = useReducedMotion() || !active;

  useEffect(() => {
    if (isStill) {
      scale.set(1);
      return undefined;
    }
    scale.set(0);
    scale.set(
      withRepeat(
        withTiming(1, { duration: timings.time500, easing: reanimatedEasings.easeOut }),
        -1,
        true,
        undefined,
        ReduceMotion.Never,
      ),
    );
    return () => cancelAnimation(scale);
  }, [isStill, scale]);

  useAnnouncement(isAnnounced ? label : undefined);

  const lineStyle = useAnimatedStyle(() => ({ transform: [{ scaleX: scale.get() }] }));

  return (
    <View style={[styles.box, style]}>
      {label ? (
        <Typography size="sm" uppercase style={[styles.label, inverted && styles.invertedLabel]}>
          {label}
        </Typography>
      ) : null}
      <Animated.View style={[styles.line, inverted && styles.invertedLine, lineStyle]} />
    </View>
  );
}

/** @public */
export default LoadingIndicator;

const styles = createStyles({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  label: { color: '$textColorPrimary', textAlign: 'center', paddingBottom: '$unit * 2' },
  invertedLabel: { color: '$textColorInverted' },
  line: { width: '$unit * 11', height: 1, backgroundColor: '$textColorPrimary' },
  invertedLine: { backgroundColor: '$textColorInverted' },
});
