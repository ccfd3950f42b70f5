/*
 * Supplies the ref callback for the text inputs and asks for focus on the input at YEAR once the
 * month is complete.
 */
import type { TextInputChangeEvent } from 'react-native';

import { useTextInputFocusNext } from '../../../ui/forms/useTextInputFocusNext';

export const MONTH = 0;
export const YEAR = 1;

export const useAddCreditCardInputs = () => {
  const { inputRefCallback, focusNextCallback } = useTextInputFocusNext();
  return {
    inputRefCallback,
    handleChangeMonth({ nativeEvent: { text } }: TextInputChangeEvent) {
      // One digit isn't enough, because a 1 may still become 10, 11 or 12.
      if (text.length === 2) focusNextCallback(YEAR);
    },
  };
};
