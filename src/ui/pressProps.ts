import type { PressableProps, TextProps } from 'react-native';

/** Phones answer a touch at once, and their keyboards press whatever has the focus. */
export const webPressProps: PressableProps = {};

/** Phones say for every role that something is chosen. */
export const selectedStateProps = (_props: PressableProps): PressableProps => ({});

/** Reports when a finger touches a text and when it leaves. */
export const textPressProps = (setIsPressed: (isPressed: boolean) => void): TextProps => ({
  onPressIn: () => setIsPressed(true),
  onPressOut: () => setIsPressed(false),
});
