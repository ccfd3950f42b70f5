import type { RefObject } from 'react';
import type { View } from 'react-native';

/**
 * Nothing to do on phones: `InertContent` keeps screen readers out of the covered content, and `useBackKey`
 * handles Android's back key.
 */
export const useFocusTrap = (
  _sheet: RefObject<View | null>,
  _isOpen: boolean,
  _close: () => void,
): void => {};
