import { useEffect, useState } from 'react';
import { Keyboard, Platform } from 'react-native';

import { useDimensions } from '../layout/useDimensions';

type KeyboardState = { keyboardIsOpen: boolean; keyboardHeight: number };

const closed: KeyboardState = { keyboardIsOpen: false, keyboardHeight: 0 };

/** Changes only after the keyboard has finished moving. */
export const useKeyboard = (): KeyboardState => {
  const [keyboard, setKeyboard] = useState(closed);

  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
        setKeyboard({ keyboardIsOpen: true, keyboardHeight: endCoordinates.height }),
      ),
      Keyboard.addListener('keyboardDidHide', () => setKeyboard(closed)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);

  return keyboard;
};

/**
 * Returns how much of a page the keyboard covers, in points. Pages end above the phone's own navigation bar or
 * home indicator. The keyboard's height includes that bar on iOS, but not on Android.
 */
export const useKeyboardOverlap = (): number => {
  const { keyboardHeight } = useKeyboard();
  const { mainNavBarHeight } = useDimensions();
  return Platform.OS === 'ios' ? Math.max(0, keyboardHeight - mainNavBarHeight) : keyboardHeight;
};
