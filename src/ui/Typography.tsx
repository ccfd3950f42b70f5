import type { Ref } from 'react';
import { Platform, Text, type TextProps } from 'react-native';

import { createStyles } from './createStyles';
import { TitleText } from './initialFocus';

export type TypographySize = 'xl' | 'lg' | 'md' | 'sm';

export type TypographyProps = TextProps & {
  ref?: Ref<Text>;
  size?: TypographySize;
  bold?: boolean;
  uppercase?: boolean;
  underline?: boolean;
};

/**
 * On Android, `textTransform` follows the language of the phone, not of the app: in Turkish, "i" becomes "İ".
 * `toUpperCase` is right for every language of the app. Screen readers get the original text, because they
 * might spell out capitals.
 */
const toCapitals = ({ children, accessibilityLabel }: TextProps) =>
  Platform.OS === 'android' && typeof children === 'string'
    ? { children: children.toUpperCase(), accessibilityLabel: accessibilityLabel ?? children }
    : undefined;

export function Typography({
  size = 'md',
  bold = false,
  uppercase = false,
  underline = false,
  style,
  ...textProps
}: TypographyProps) {
  const TextView = textProps.accessibilityRole === 'header' ? TitleText : Text;
  return (
    <TextView
      {...textProps}
      {...(uppercase && toCapitals(textProps))}
      allowFontScaling={false}
      lineBreakStrategyIOS="standard"
      style={[
        styles.regular,
        styles[size],
        bold && styles.bold,
        bold && size === 'xl' && styles.xlBold,
        uppercase && styles.uppercase,
        underline && styles.underline,
        style,
      ]}
    />
  );
}

/** Exported for skeletons, which are as high as a line of text, and for inputs with the same font. */
export const styles = createStyles({
  regular: { fontFamily: 'KORVELSans-Light', fontWeight: '300' },
  bold: { fontFamily: 'KORVELSans-Medium', fontWeight: '500' },
  uppercase: { textTransform: 'uppercase' },
  underline: { textDecorationLine: 'underline' },
  xl: { fontSize: 28, lineHeight: 32, letterSpacing: -0.5 },
  lg: { fontSize: 21, lineHeight: 24, letterSpacing: -0.2 },
  md: { fontSize: 14, lineHeight: 17 },
  sm: { fontSize: 10, lineHeight: 12 },
  xlBold: { letterSpacing: -0.3 },
});
