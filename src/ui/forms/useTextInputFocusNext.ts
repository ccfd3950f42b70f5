import { useState } from 'react';
import type { TextInput } from 'react-native';

type Focusable = Pick<TextInput, 'focus'>;

/** Makes the keyboard's "next" key focus the next input. The screen numbers its inputs. */
export const useTextInputFocusNext = () => {
  const [inputs] = useState(() => new Map<number, Focusable>());

  const inputRefCallback = (position: number, input: Focusable | null) => {
    if (input) {
      inputs.set(position, input);
    } else {
      inputs.delete(position);
    }
  };
  const focusNextCallback = (position: number) => inputs.get(position)?.focus();

  return { inputRefCallback, focusNextCallback };
};
