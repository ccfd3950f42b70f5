import type { RefObject } from 'react';
import type { View } from 'react-native';

/** On phones, screen readers pass over what is covered. */
export const useInert = (_view: RefObject<View | null>, _isInert: boolean): void => undefined;
