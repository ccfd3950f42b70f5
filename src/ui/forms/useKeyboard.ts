import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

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
