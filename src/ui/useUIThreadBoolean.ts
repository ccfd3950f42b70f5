import { useState } from 'react';
import { type DerivedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** Turns a boolean of the UI thread into React state: the component renders only when it changes. */
export const useUIThreadBoolean = (value: DerivedValue<boolean>, first = false): boolean => {
  const [isSet, setIsSet] = useState(first);
  useAnimatedReaction(
    () => value.get(),
    (isNowSet, wasSet) => {
      if (isNowSet !== wasSet) scheduleOnRN(setIsSet, isNowSet);
    },
  );
  return isSet;
};
