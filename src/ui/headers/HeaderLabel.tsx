import { View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { createStyles } from '../createStyles';
import { Typography } from '../Typography';

type HeaderLabelProps = {
  /** 0 for dark letters, 1 or -1 for light ones, or a value between them. */
  animatedInverted?: SharedValue<number>;
  children?: string;
};

/** A label that fades between dark and light together with the header's background. */
export function HeaderLabel({ animatedInverted, children }: HeaderLabelProps) {
  const darkStyle = useAnimatedStyle(() => ({
    opacity: 1 - Math.abs(animatedInverted?.get() ?? 0),
  }));
  const lightStyle = useAnimatedStyle(() => ({ opacity: Math.abs(animatedInverted?.get() ?? 0) }));
  return (
    <View>
      <Animated.View style={darkStyle}>
        <Typography size="sm" uppercase style={styles.dark}>
          {children}
        </Typography>
      </Animated.View>
      {animatedInverted ? (
        <Animated.View
          aria-hidden
          importantForAccessibility="no-hide-descendants"
          style={[styles.over, lightStyle]}
        >
          <Typography size="sm" uppercase style={styles.light}>
            {children}
          </Typography>
        </Animated.View>
      ) : null}
    </View>
  );
}

const styles = createStyles({
  over: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
  dark: { color: '$textColorPrimary' },
  light: { color: '$textColorInverted' },
});
