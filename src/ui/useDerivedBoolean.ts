import { useState } from 'react';
import { type DerivedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** A yes or no of the UI thread as state: the component is drawn again only when it changes. */
export const useDerivedBoolean = (value: DerivedValue<boolean>, first = false): boolean => {
  const [isSet, setIsSet] = useState(first);
  useAnimatedReaction(
    () => value.get(),
    (isNowSet, wasSet) => {
      if (isNowSet !== wasSet) scheduleOnRN(setIsSet, isNowSet);
    },
  );
  return isSet;
};
