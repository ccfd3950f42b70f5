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

  // Callers build the record anew at each drawing: only another content counts as a change.
  const resetContent = resetValues && JSON.stringify(resetValues);
  useEffect(() => {
    if (resetContent) {
      reset(JSON.parse(resetContent));
    }
  }, [reset, resetContent]);

  // The input asks for the focus by itself too, but loses it to a screen that is still sliding in.
  // A customer who has tapped another field by then keeps that one. So does one who has filled this and
  // gone on into a web page, whose focus can't be seen: a card's code must not end up here.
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
    // A touch on the action button takes the focus away: the button has to outlive that.
    handleBlur: () => {
      onBlur();
      leave();
    },
    /** Keyboards come from a password to its button, which has to stay meanwhile. */
    actionFocus: { onFocus: () => clearTimeout(blurTimer.current), onBlur: leave },
    clear: () => {
      setValue(name, '');
      reset(getValues());
    },
  };
};
