import type { StyleProp, TextStyle } from 'react-native';

import { formatError } from '../../data/errors/formatError';
import { useLiveText } from '../announce';
import { createStyles } from '../createStyles';
import { Typography } from '../Typography';
import { useFormError } from './useFormError';

type FormValidationErrorProps = {
  name: string;
  /** What the field is called, for who hears of the error and doesn't see where it stands. */
  label?: string;
  id?: string;
  style?: StyleProp<TextStyle>;
  /** Without a message of its own, a group shows the first message of its fields. */
  displayNestedErrors?: boolean;
  shouldFormatUppercase?: boolean;
};

export function FormValidationError({
  name,
  label,
  id,
  style,
  displayNestedErrors = true,
  shouldFormatUppercase = true,
}: FormValidationErrorProps) {
  const { error } = useFormError(name);
  const text = formatError(error, displayNestedErrors, shouldFormatUppercase);
  useLiveText(text && [label?.trim(), text].filter(Boolean).join(', '));
  return error ? (
    <Typography id={id} size="sm" style={[styles.text, style]}>
      {text}
    </Typography>
  ) : null;
}

const styles = createStyles({ text: { color: '$textColorError' } });
