import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Nothing to do on phones: a view that blocks all touches is enough. */
export const useBlockKeys = (_cover: RefObject<View | null>): void => undefined;
