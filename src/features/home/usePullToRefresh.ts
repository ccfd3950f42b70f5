import { useEffect } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { reanimatedEasings, timings } from '../../ui/timings';

const SHORTEST_DRAG = 50;
const motion = { duration: timings.time200, easing: reanimatedEasings.easeOut };

type PullToRefresh = {
  /** How far the list is scrolled. */
  scrollY: SharedValue<number>;
  /** The page is refreshed if the customer lets go beyond this distance. */
  trigger: number;
  /** How far the list stays pulled down during a refresh. */
  rest: number;
  refresh: () => void;
  endedRefreshes: number;
  lastUpdateDate: number | undefined;
};

/** Refreshes the page when the customer pulls the list down. The gesture runs on the UI thread. */
export const usePullToRefresh = ({
  scrollY,
  trigger,
  rest,
  refresh,
  endedRefreshes,
  lastUpdateDate,
}: PullToRefresh) => {
  const pullY = useSharedValue(0);
  const isLoading = useSharedValue(false);
  const isPullAllowed = useSharedValue(false);

  const pan = Gesture.Pan()
    .activeOffsetY([-SHORTEST_DRAG, SHORTEST_DRAG])
    .onStart(() => {
      isPullAllowed.set(scrollY.get() <= 0 && pullY.get() === 0);
      // A new drag hides the indicator of a running refresh.
      if (isLoading.get()) pullY.set(withTiming(0, motion));
    })
    .onUpdate(({ translationY }) => {
      if (isPullAllowed.get()) pullY.set(Math.min(trigger, Math.max(0, translationY)));
    })
    .onEnd(({ translationY }, isCompleted) => {
      if (!isPullAllowed.get()) return;
      if (!isCompleted || translationY < trigger) {
        pullY.set(withTiming(0, motion));
        return;
      }
      pullY.set(withTiming(rest, motion));
      if (!isLoading.get()) {
        isLoading.set(true);
        scheduleOnRN(refresh);
      }
    });
  const scroll = Gesture.Native();

  useEffect(() => {
    isLoading.set(false);
    pullY.set(withTiming(0, motion));
  }, [endedRefreshes, lastUpdateDate, isLoading, pullY]);

  return { gesture: Gesture.Simultaneous(pan, scroll), pullY, isLoading };
};
