import type { ReactNode, Ref } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';

import { webPressProps, selectedStateProps } from './pressProps';
import { useRestoreFocusProps } from './initialFocus';
import { styleVariables } from './styleVariables';
import { WebHitSlop } from './WebHitSlop';

export type TouchableProps = Omit<PressableProps, 'style' | 'children'> & {
  /** Its texts are its name for screen readers, unless `accessibilityLabel` gives another. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Under the finger. */
  activeOpacity?: number;
  ref?: Ref<View>;
};

/**
 * Whatever can be pressed and has no look of its own for it: it fades under the finger at once.
 * One that holds others takes the role "link", because browsers know no button inside a button.
 */
export function Touchable({
  style,
  activeOpacity = styleVariables.$touchableActiveOpacity,
  children,
  ...pressableProps
}: TouchableProps) {
  return (
    <Pressable
      accessibilityRole="button"
      {...webPressProps}
      {...pressableProps}
      {...selectedStateProps(pressableProps)}
      {...useRestoreFocusProps(pressableProps)}
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
    >
      {pressableProps.hitSlop ? <WebHitSlop slop={pressableProps.hitSlop} /> : null}
      {children}
    </Pressable>
  );
}
