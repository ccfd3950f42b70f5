import { useState } from 'react';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';

const STEPS_PER_SCREEN = 4;

/**
 * How far down the products are drawn: what is in sight comes first, then a screen more than the
 * customer has scrolled. A long page would cost the start, and each return to it, for rows that nobody sees.
 */
export const useReach = (scrollY: SharedValue<number>, isSightComplete: boolean): number => {
  const { height } = useSafeAreaFrame();
  const [steps, setSteps] = useState(0);
  const reachFor = (step: number) => setSteps((furthest) => Math.max(furthest, step));

  useAnimatedReaction(
    () => Math.ceil((scrollY.get() / height) * STEPS_PER_SCREEN),
    (step, lastStep) => {
      if (step !== lastStep) scheduleOnRN(reachFor, step);
    },
  );
  return height * ((isSightComplete ? 2 : 1) + steps / STEPS_PER_SCREEN);
};
