import type { PressableProps, TextProps } from 'react-native';

/** Phones need no extra props: they react to a touch at once, and keyboards can press everything. */
export const webPressProps: PressableProps = {};

/** Phones need no extra props: their screen readers say for every role that something is selected. */
export const selectedStateProps = (_props: PressableProps): PressableProps => ({});

/** Reports when a finger touches a text and when it leaves. */
export const textPressProps = (setIsPressed: (isPressed: boolean) => void): TextProps => ({
  onPressIn: () => setIsPressed(true),
  onPressOut: () => setIsPressed(false),
});
