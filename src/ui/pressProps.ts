import type { PressableProps, TextProps } from 'react-native';

/** Phones need no extra props: they show a press at once, and a keyboard can press every element. */
export const webPressProps: PressableProps = {};

/** Phones need no extra props: their screen readers announce `aria-selected` for every role. */
export const selectedStateProps = (_props: PressableProps): PressableProps => ({});

/** Reports when a finger touches a text and when it leaves. */
export const textPressProps = (setIsPressed: (isPressed: boolean) => void): TextProps => ({
  onPressIn: () => setIsPressed(true),
  onPressOut: () => setIsPressed(false),
});
