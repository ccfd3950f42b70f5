import { useFormState } from 'react-hook-form';
import { Platform, View } from 'react-native';

import { createStyles } from '../createStyles';
import { LiveRegion } from '../LiveRegion';
import { Typography, type TypographyProps } from '../Typography';
import { useAnnouncement } from '../useAnnouncement';
import { useEnclosingForm } from './useEnclosingForm';

type FieldErrorProps = Omit<TypographyProps, 'children'> & {
  /** What the field is called, for who hears of the error and doesn't see where it stands. */
  label?: string;
  /** The customer hears of it on leaving the field, or at the next press. */
  isTyping?: boolean;
  children?: string;
};

/**
 * Says what is wrong with a field of the enclosing form, after every press that fails. For browsers it stands in an
 * `WebLiveRegion`, or is a region itself by `aria-live`, which a text has there alone.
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

/** Read out by browsers alone: a phone would say the error without its field, and the form says it already. */
export const WebLiveRegion = Platform.OS === 'web' ? LiveRegion : View;

const styles = createStyles({ text: { color: '$textColorError' } });
