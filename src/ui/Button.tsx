import { useLayoutEffect, useRef } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { createStyles } from './createStyles';
import { useRestoreFocusProps } from './initialFocus';
import { webPressProps } from './pressProps';
import { recoverLostFocus } from './recoverLostFocus';
import { Typography } from './Typography';
import { WebHitSlop } from './WebHitSlop';

export type ButtonVariant = 'primary' | 'secondary' | 'tertiary' | 'tertiaryInverted';
type ButtonSize = 'sm' | 'md';

type ButtonProps = Omit<PressableProps, 'style' | 'children' | 'disabled'> & {
  title?: string;
  variant?: ButtonVariant;
  size?: ButtonSize;
  disabled?: boolean;
  /** Removes the pressed look. Set it while the button's request is running. */
  removePressStyle?: boolean;
  uppercase?: boolean;
  underline?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export function Button({
  title,
  variant = 'primary',
  size = 'md',
  disabled = false,
  removePressStyle = false,
  uppercase = true,
  underline = false,
  style,
  textStyle,
  hitSlop: ownMargin,
  ...pressableProps
}: ButtonProps) {
  const look = variants[variant];
  const wasDisabled = useRef(disabled);
  useLayoutEffect(() => {
    if (wasDisabled.current && !disabled) recoverLostFocus();
    wasDisabled.current = disabled;
  }, [disabled]);
  const hitSlop = ownMargin ?? (size === 'sm' ? SMALL_HIT_SLOP : undefined);
  return (
    <Pressable
      accessibilityRole="button"
      {...webPressProps}
      {...pressableProps}
      {...useRestoreFocusProps(pressableProps)}
      hitSlop={hitSlop}
      disabled={disabled}
      style={({ pressed }) => [
        styles.box,
        look.box,
        styles[size],
        pressed && !removePressStyle && look.pressed,
        disabled && look.disabled,
        style,
      ]}
    >
      {hitSlop ? <WebHitSlop slop={hitSlop} /> : null}
      <Typography
        size={size}
        uppercase={uppercase}
        underline={underline}
        style={[styles.text, look.text, textStyle, disabled && look.disabledText]}
      >
        {title}
      </Typography>
    </Pressable>
  );
}

/** Extends the touch target of a small button to 44 points. */
const SMALL_HIT_SLOP = { top: 2, bottom: 2 };

const styles = createStyles({
  box: {
    padding: '$unit',
    paddingHorizontal: '$unit * 2',
    alignItems: 'center',
    justifyContent: 'center',
  },
  sm: { height: '$unit * 8' },
  md: { height: '$unit * 9' },
  text: { textAlign: 'center' },
});

const looks = createStyles({
  // The browser's focus ring is black, too: without an offset, it would be invisible.
  black: { backgroundColor: '$backgroundColorInverted', outlineOffset: 2 },
  blackPressed: { backgroundColor: '$backgroundColorPressed' },
  blackDisabled: { backgroundColor: '$backgroundColorDisabled' },
  white: { backgroundColor: '$backgroundColorDefault' },
  whitePressed: { backgroundColor: '$backgroundColorContainer' },
  clear: { backgroundColor: 'transparent' },
  clearOnBlack: { backgroundColor: 'transparent', outlineColor: '$textColorInverted' },
  clearPressed: { opacity: '$touchableActiveOpacity' },
  blackText: { color: '$textColorPrimary' },
  whiteText: { color: '$textColorInverted' },
  greyText: { color: '$textColorDisabled' },
});

type Look = {
  box: ViewStyle;
  text: TextStyle;
  pressed: ViewStyle;
  disabled?: ViewStyle;
  disabledText?: TextStyle;
};

const variants: Record<ButtonVariant, Look> = {
  primary: {
    box: looks.black,
    text: looks.whiteText,
    pressed: looks.blackPressed,
    disabled: looks.blackDisabled,
  },
  secondary: {
    box: looks.white,
    text: looks.blackText,
    pressed: looks.whitePressed,
    disabledText: looks.greyText,
  },
  tertiary: { box: looks.clear, text: looks.blackText, pressed: looks.clearPressed },
  tertiaryInverted: {
    box: looks.clearOnBlack,
    text: looks.whiteText,
    pressed: looks.clearPressed,
  },
};
