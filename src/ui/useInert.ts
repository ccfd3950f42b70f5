import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Keeps keyboards out, which only browsers have: a finger gets no further than to what covers the view. */
export const useInert = (_view: RefObject<View | null>, _isInert: boolean): void => undefined;
