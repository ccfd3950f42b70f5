import type { PressableProps } from 'react-native';

/** Phones answer a touch at once, and their keyboards press whatever has the focus. */
export const browserPress: PressableProps = {};
