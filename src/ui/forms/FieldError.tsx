import { useFormState } from 'react-hook-form';
import { Platform, View } from 'react-native';

import { createStyles } from '../createStyles';
import { LiveRegion } from '../LiveRegion';
import { Typography, type TypographyProps } from '../Typography';
import { useAnnouncement } from '../useAnnouncement';
import { useEnclosingForm } from './useEnclosingForm';

type FieldErrorProps = Omit<TypographyProps, 'children'> & {
  /** The name of the field, which screen readers read out before the error. */
  label?: string;
  /** The error isn't read out while the customer types, but when they leave the field or submit. */
  isTyping?: boolean;
  children?: string;
};

/**
 * Shows the error of a form field. Phones read it out again after every failed submit. For browsers, put it
 * into a `WebLiveRegion` or give it `aria-live`, which has no effect on a phone's text.
 */
export function FieldError({
  label,
  isTyping = false,
  children,
  style,
  ...textProps
}: FieldErrorProps) {
  const { submitCount } = useFormState({ control: useEnclosingForm().control });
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
