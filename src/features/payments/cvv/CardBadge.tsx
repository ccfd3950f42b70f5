import { useEffect } from 'react';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

import { createStyles } from '../../../ui/createStyles';
import { Icon } from '../../../ui/Icon';
import { ESvg } from '../../../ui/icons/svgNames';
import { timings } from '../../../ui/timings';
import { Typography } from '../../../ui/Typography';
import { lastDigitsDisplay, mapCardTypeToIcon } from '../paymentDisplay';

type CardBadgeProps = { creditCardNumber: string | undefined; creditCardType: string | undefined };

const { time200 } = timings;

/** Shows which saved card the code belongs to, at the end of the code's field. */
export function CardBadge({ creditCardNumber, creditCardType }: CardBadgeProps) {
  const opacity = useSharedValue(0);
  useEffect(() => {
    opacity.set(withDelay(time200, withTiming(1, { duration: time200 })));
  }, [opacity]);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View style={[styles.badge, fade]}>
      <Icon
        svg={mapCardTypeToIcon[creditCardType ?? ''] ?? ESvg.CARD}
        size="xl"
        style={styles.mark}
      />
      <Typography>{lastDigitsDisplay(creditCardNumber)}</Typography>
    </Animated.View>
  );
}

const styles = createStyles({
  badge: {
    position: 'absolute',
    right: '$unit * 2',
    height: '$unit * 7.5',
    paddingLeft: '$unit * 2',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '$unit * 2',
    // Touches go through to the field.
    pointerEvents: 'none',
  },
  // Card logos fill only the top of the icon's square box, so the box is cut to their height.
  mark: { height: '$unit * 3.5' },
});
