import Animated, {
  type SharedValue,
  useAnimatedProps,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';

import { useLanguage } from '../../i18n/useLanguage';
import { useTranslation } from '../../i18n/useTranslation';
import { HapticView } from '../../platform/hapticView';
import { locales } from '../../platform/locales';
import { createStyles } from '../../ui/createStyles';
import { LoadingIndicator } from '../../ui/feedback/LoadingIndicator';
import { useDimensions } from '../../ui/layout/useDimensions';
import { useUIThreadBoolean } from '../../ui/useUIThreadBoolean';

const AnimatedHapticView = Animated.createAnimatedComponent(HapticView);

type PullToRefreshIndicatorProps = {
  /** How far the list is pulled down. */
  pullY: SharedValue<number>;
  isLoading: SharedValue<boolean>;
  height: number;
  trigger: number;
  inverted: boolean;
  lastUpdateDate: number | undefined;
};

/** Appears above the list when it is pulled down: the time of the last update, or a loading indicator. */
export const PullToRefreshIndicator = ({
  pullY,
  isLoading,
  height,
  trigger,
  inverted,
  lastUpdateDate,
}: PullToRefreshIndicatorProps) => {
  const { t } = useTranslation();
  const { localizeDate } = useLanguage();
  const { statusBarHeight } = useDimensions();
  const isRefreshing = useUIThreadBoolean(isLoading);

  // `HapticView` vibrates once for each new `id`, except for "false".
  const tick = useSharedValue('false');
  useAnimatedReaction(
    () => pullY.get() >= trigger,
    (isReached, wasReached) => {
      if (isReached !== wasReached) tick.set(isReached ? String(Math.random()) : 'false');
    },
  );
  const hapticProps = useAnimatedProps(() => ({ id: tick.get() }));

  const stripStyle = useAnimatedStyle(() => ({
    opacity: pullY.get() === 0 ? 0 : 1,
    transform: [{ translateY: pullY.get() - height }],
  }));
  const contentStyle = useAnimatedStyle(() => ({ opacity: Math.min(1, pullY.get() / height) }));

  const updatedAt =
    lastUpdateDate !== undefined &&
    localizeDate({
      date: new Date(lastUpdateDate).toISOString(),
      use24Hour: locales.uses24HourClock(),
    });

  return (
    <Animated.View
      pointerEvents="none"
      aria-hidden={!isRefreshing}
      style={[
        styles.strip,
        { height: trigger, paddingTop: statusBarHeight - 3 },
        inverted && styles.inverted,
        stripStyle,
      ]}
    >
      <AnimatedHapticView id="false" vibrationType="clockTick" animatedProps={hapticProps} />
      <Animated.View style={[styles.content, contentStyle]}>
        {isRefreshing ? (
          <LoadingIndicator label={t('activityIndicator.refreshing')} inverted={inverted} />
        ) : updatedAt ? (
          <LoadingIndicator
            active={false}
            isAnnounced={false}
            label={t('activityIndicator.updated', { date: updatedAt })}
            inverted={inverted}
          />
        ) : null}
      </Animated.View>
    </Animated.View>
  );
};

const styles = createStyles({
  strip: {
    position: 'absolute',
    top: 1,
    left: 0,
    right: 0,
    zIndex: 1,
    backgroundColor: '$backgroundColorDefault',
  },
  inverted: { backgroundColor: '$backgroundColorInverted' },
  content: { position: 'absolute', left: 0, right: 0, bottom: '$unit * 6' },
});
