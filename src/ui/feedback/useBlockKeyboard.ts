import type { RefObject } from 'react';
import type { View } from 'react-native';

/** On phones a cover that takes every touch takes all there is. */
export const useBlockKeyboard = (_cover: RefObject<View | null>): void => undefined;
