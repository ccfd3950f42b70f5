import { useFormState } from 'react-hook-form';
import { Platform, View } from 'react-native';

import { createStyles } from '../createStyles';
import { LiveRegion } from '../LiveRegion';
import { Typography, type TypographyProps } from '../Typography';
import { useAnnouncement } from '../useAnnouncement';

type FieldErrorProps = Omit<TypographyProps, 'children'> & {
  /** The name of the field, which phones read out before the error. */
  label?: string;
  /** Delays reading out the error until the customer leaves the field or submits the form. */
  isTyping?: boolean;
  children?: string;
};

/**
 * Shows the error of a form field. Phones read it out when it appears and after every failed submit. Browsers
 * read it out only inside a `WebLiveRegion` or with `aria-live`.
 */
export function FieldError({
  label,
  isTyping = false,
  children,
  style,
  ...textProps
}: FieldErrorProps) {
  const { submitCount } = useFormState();
  const message = children && [label?.trim(), children].filter(Boolean).join(', ');
  useAnnouncement(isTyping ? undefined : message, { repeatKey: submitCount });
  return (
    <Typography size="sm" {...textProps} style={[styles.text, style]}>
      {children}
    </Typography>
  );
}

/** A live region in browsers only: on phones, `FieldError` announces the error with the field's name. */
export const WebLiveRegion = Platform.OS === 'web' ? LiveRegion : View;

const styles = createStyles({ text: { color: '$textColorError' } });
