/*
 * Holds whether a saved card's row is asking for confirmation and animates that part open and
 * closed. Pressing delete only opens it; `onDelete` is called from `handleConfirm` alone.
 */
import { useEffect, useState } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { styleVariables } from '../../../ui/styleVariables';
import { reanimatedEasings, timings } from '../../../ui/timings';

const HEIGHT = styleVariables.$unit * 20;
const PADDING = styleVariables.$unit * 3;
const opening = { duration: timings.time200, easing: reanimatedEasings.easeOut };

/** A card is deleted in two steps: the second one unfolds under its row. */
export const useSavedPaymentMethodItem = (id: string, onDelete: (id: string) => void) => {
  const [isConfirming, setIsConfirming] = useState(false);
  const openness = useSharedValue(0);
  useEffect(() => {
    openness.set(withTiming(isConfirming ? 1 : 0, opening));
  }, [isConfirming, openness]);
  // Height and padding follow one value, so they move together: at an openness of 0.5 the limit is
  // 10 units and each padding 1.5.
  const confirmationStyle = useAnimatedStyle(() => ({
    maxHeight: openness.get() * HEIGHT,
    paddingTop: openness.get() * PADDING,
    paddingBottom: openness.get() * PADDING,
  }));

  return {
    isConfirming,
    confirmationStyle,
    handlePressDelete: () => setIsConfirming(true),
    handleCancel: () => setIsConfirming(false),
    handleConfirm() {
      // The confirmation folds up at once, whether or not the deletion succeeds later.
      setIsConfirming(false);
      onDelete(id);
    },
  };
};
