import type { ReactNode, Ref } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';

import { useRestoreFocusProps } from './initialFocus';
import { webPressProps, selectedStateProps } from './pressProps';
import { styleVariables } from './styleVariables';
import { WebHitSlop } from './WebHitSlop';

export type TouchableProps = Omit<PressableProps, 'style' | 'children'> & {
  /** Screen readers read out the texts inside, unless there is an `accessibilityLabel`. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  activeOpacity?: number;
  ref?: Ref<View>;
};

/**
 * Any pressable that isn't a `Button`. If it contains another pressable, give it the role "link": browsers
 * allow no nested buttons.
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
