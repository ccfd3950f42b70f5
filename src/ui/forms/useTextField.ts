import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { FieldValues } from 'react-hook-form';
import type { TextInput } from 'react-native';

import { timings } from '../timings';
import { useEnclosingForm } from './useEnclosingForm';

const BLUR_DELAY = 50;

let lastFocusedInput: TextInput | null = null;

type TextFieldLogicOptions = {
  name: string;
  onBlur: () => void;
  secureTextEntry: boolean;
  autoFocus: boolean;
  resetValues?: FieldValues;
};

export const useTextField = ({
  name,
  onBlur,
  secureTextEntry,
  autoFocus,
  resetValues,
}: TextFieldLogicOptions) => {
  const { clearErrors, getValues, reset, setValue } = useEnclosingForm();
  const inputRef = useRef<TextInput | null>(null);
  const blurTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isFocused, setIsFocused] = useState(false);
  const [isRevealed, setIsRevealed] = useState(false);
  const [wasSecure, setWasSecure] = useState(secureTextEntry);
  if (wasSecure !== secureTextEntry) {
    setWasSecure(secureTextEntry);
    setIsRevealed(false);
  }

  useEffect(() => () => clearTimeout(blurTimer.current), []);

  // Callers create a new object at each render: only a change of its content counts.
  const resetContent = resetValues && JSON.stringify(resetValues);
  useEffect(() => {
    if (resetContent) {
      reset(JSON.parse(resetContent));
    }
  }, [reset, resetContent]);

  // `autoFocus` alone isn't enough: the input loses the focus if its screen is still sliding in, so it is
  // focused once more. Except if the customer has tapped another input by then, or has filled this one and
  // gone on into a web view. The app can't see the focus there, and a card's security code must not end up in
  // this input.
  const readText = useEffectEvent(() => String(getValues(name) ?? ''));
  useEffect(() => {
    if (!autoFocus) {
      return undefined;
    }
    const firstText = readText();
    const timer = setTimeout(() => {
      const isUntouched = readText() === firstText;
      if (isUntouched && !lastFocusedInput?.isFocused()) inputRef.current?.focus();
    }, timings.time500);
    return () => clearTimeout(timer);
  }, [autoFocus]);

  const leave = () => {
    blurTimer.current = setTimeout(() => setIsFocused(false), BLUR_DELAY);
  };

  return {
    inputRef,
    isFocused,
    isHidden: secureTextEntry && !isRevealed,
    toggleHidden: () => setIsRevealed(!isRevealed),
    handleFocus: () => {
      clearTimeout(blurTimer.current);
      lastFocusedInput = inputRef.current;
      clearErrors(name);
      setIsFocused(true);
    },
    // A touch on the action button takes the focus from the input. The button must stay until the touch ends.
    handleBlur: () => {
      onBlur();
      leave();
    },
    /** With the Tab key, the focus moves from a password to its button, which has to stay meanwhile. */
    actionFocus: { onFocus: () => clearTimeout(blurTimer.current), onBlur: leave },
    clear: () => {
      setValue(name, '');
      reset(getValues());
    },
  };
};
