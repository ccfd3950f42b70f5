import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Screen readers of phones keep to a sheet by themselves, and Android's back key has its own way. */
export const useFocusTrap = (
  _sheet: RefObject<View | null>,
  _isOpen: boolean,
  _close: () => void,
): void => {};
