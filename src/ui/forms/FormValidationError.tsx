import type { StyleProp, TextStyle } from 'react-native';

import { formatError } from '../../data/errors/formatError';
import { createStyles } from '../createStyles';
import { Typography } from '../Typography';
import { useFormError } from './useFormError';

type FormValidationErrorProps = {
  name: string;
  id?: string;
  style?: StyleProp<TextStyle>;
  /** Without a message of its own, a group shows the first message of its fields. */
  displayNestedErrors?: boolean;
  shouldFormatUppercase?: boolean;
};

export function FormValidationError({
  name,
  id,
  style,
  displayNestedErrors = true,
  shouldFormatUppercase = true,
}: FormValidationErrorProps) {
  const { error } = useFormError(name);
  if (!error) {
    return null;
  }
  return (
    <Typography id={id} size="sm" style={[styles.text, style]}>
      {formatError(error, displayNestedErrors, shouldFormatUppercase)}
    </Typography>
  );
}

const styles = createStyles({ text: { color: '$textColorError' } });
