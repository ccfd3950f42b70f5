import { useState } from 'react';

import { textPressProps } from './pressProps';
import { createStyles } from './createStyles';
import { styleVariables } from './styleVariables';
import { Typography, type TypographyProps } from './Typography';

type TextLinkProps = TypographyProps & {
  /** Nothing else can be pressed near it. */
  hasLargeTouchTarget?: boolean;
};

const pressedStyle = { opacity: styleVariables.$touchableActiveOpacity };

/** A link inside a running text, where no `Touchable` can stand. It fades under the finger alike. */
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

// In a browser it widens the target, and moves no line. Phones leave it out within a text.
const styles = createStyles({ alone: { paddingVertical: 16 } });
