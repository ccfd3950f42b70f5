import { useState } from 'react';

import { textPress } from './browserPress';
import { styleVariables } from './styleVariables';
import { Typography, type TypographyProps } from './Typography';

const pressedStyle = { opacity: styleVariables.$touchableActiveOpacity };

/** A link inside a running text, where no `Touchable` can stand. It fades under the finger alike. */
export function TextLink({ style, ...textProps }: TypographyProps) {
  const [isPressed, setIsPressed] = useState(false);
  return (
    <Typography
      accessibilityRole="link"
      underline
      suppressHighlighting
      {...textPress(setIsPressed)}
      {...textProps}
      style={[style, isPressed && pressedStyle]}
    />
  );
}
