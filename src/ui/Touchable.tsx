import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

import { styleVariables } from './styleVariables';

export type TouchableProps = Omit<PressableProps, 'style'> & { style?: StyleProp<ViewStyle> };

const pressedStyle = { opacity: styleVariables.$touchableActiveOpacity };

/** Whatever can be pressed and has no look of its own for it: it fades under the finger at once. */
export function Touchable({ style, ...pressableProps }: TouchableProps) {
  return (
    <Pressable
      accessibilityRole="button"
      {...pressableProps}
      style={({ pressed }) => [style, pressed && pressedStyle]}
    />
  );
}
