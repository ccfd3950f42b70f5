import { useState } from 'react';

import { createStyles } from './createStyles';
import { textPressProps } from './pressProps';
import { styleVariables } from './styleVariables';
import { Typography, type TypographyProps } from './Typography';

type TextLinkProps = TypographyProps & {
  /** Set it only if nothing else near the link can be pressed. */
  hasLargeTouchTarget?: boolean;
};

const pressedStyle = { opacity: styleVariables.$touchableActiveOpacity };

/** A link inside a text, where a `Touchable` isn't possible. It fades while pressed, like a `Touchable`. */
export function TextLink({ hasLargeTouchTarget = false, style, ...textProps }: TextLinkProps) {
  const [isPressed, setIsPressed] = useState(false);
  return (
    <Typography
      accessibilityRole="link"
      underline
      suppressHighlighting
      {...textPressProps(setIsPressed)}
      {...textProps}
      style={[hasLargeTouchTarget && styles.alone, style, isPressed && pressedStyle]}
    />
  );
}

// In browsers, padding enlarges the touch target without moving the lines. Phones ignore it inside a text.
const styles = createStyles({ alone: { paddingVertical: 16 } });
