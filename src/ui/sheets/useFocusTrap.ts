import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Nothing to do on phones: screen readers stay in a sheet, and `useBackKey` handles Android's back key. */
export const useFocusTrap = (
  _sheet: RefObject<View | null>,
  _isOpen: boolean,
  _close: () => void,
): void => {};
