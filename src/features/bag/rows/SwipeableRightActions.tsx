import { Platform, View, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { styleVariables } from '../../../ui/styleVariables';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';

type SwipeableRightActionsProps = {
  /** 0 while the row is closed, 1 when it is open. */
  progress: SharedValue<number>;
  handleFirstAction: () => void;
  handleSecondAction: () => void;
};

const AREA_WIDTH = styleVariables.$unit * 38.4;

/** The buttons that appear when a row is swiped aside. */
export function SwipeableRightActions({
  progress,
  handleFirstAction,
  handleSecondAction,
}: SwipeableRightActionsProps) {
  const { t } = useTranslation();
  return (
    // Hidden from screen readers on phones, because the row itself offers them the same actions.
    <View aria-hidden={Platform.OS !== 'web' || undefined} style={styles.area}>
      <SwipeableRightAction
        text={t('bag.moveToWishlistSwipeButton')}
        endingX={AREA_WIDTH}
        progress={progress}
        onPress={handleFirstAction}
        style={styles.move}
      />
      <SwipeableRightAction
        text={t('bag.removeActionTitle')}
        endingX={AREA_WIDTH / 2}
        progress={progress}
        onPress={handleSecondAction}
        style={styles.remove}
      />
    </View>
  );
}

type SwipeableRightActionProps = {
  text: string;
  style: ViewStyle;
  /** How far to the right the button is moved while the row is closed, in points. */
  endingX: number;
  progress: SharedValue<number>;
  onPress: () => void;
};

function SwipeableRightAction({
  text,
  style,
  endingX,
  progress,
  onPress,
}: SwipeableRightActionProps) {
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateX: endingX * (1 - progress.get()) }],
  }));
  return (
    <Animated.View style={[styles.action, slide]}>
      <Touchable onPress={onPress} style={[styles.button, style]}>
        <Typography size="sm" uppercase style={styles.text}>
          {text}
        </Typography>
      </Touchable>
    </Animated.View>
  );
}

const styles = createStyles({
  area: { width: AREA_WIDTH, flexDirection: 'row' },
  action: { flex: 1 },
  // The buttons are wide enough to overlap, so that no gap opens between them during a swipe.
  button: {
    width: '$unit * 20',
    height: 137,
    paddingHorizontal: '$unit * 2',
    alignItems: 'center',
    justifyContent: 'center',
  },
  move: { backgroundColor: '$backgroundColorInverted' },
  remove: { backgroundColor: '$backgroundColorError' },
  text: { color: '$textColorInverted', textAlign: 'center' },
});
