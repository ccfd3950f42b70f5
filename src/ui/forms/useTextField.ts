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

  // Compares the content, because callers create a new object at each render.
  const resetContent = resetValues && JSON.stringify(resetValues);
  useEffect(() => {
    if (resetContent) {
      reset(JSON.parse(resetContent));
    }
  }, [reset, resetContent]);

  // Restores the focus, which the input loses while its screen slides in. If the text has changed, the
  // customer may already be typing into a web view.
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
    // When the input loses the focus, its action button disappears. `leave` delays this, so that a touch on
    // the button still works.
    handleBlur: () => {
      onBlur();
      leave();
    },
    /** The Tab key moves the focus from a password to its button. The button stays while it has the focus. */
    actionFocus: { onFocus: () => clearTimeout(blurTimer.current), onBlur: leave },
    clear: () => {
      setValue(name, '');
      clearErrors(name);
    },
  };
};
