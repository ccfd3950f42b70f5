import type { StyleProp, TextStyle } from 'react-native';

import { formatError } from '../../data/errors/formatError';
import { FieldError } from './FieldError';
import { useFormError } from './useFormError';

type FormValidationErrorProps = {
  name: string;
  /** What the field is called. */
  label?: string;
  isTyping?: boolean;
  id?: string;
  style?: StyleProp<TextStyle>;
  /** Without a message of its own, a group shows the first message of its fields. */
  displayNestedErrors?: boolean;
  shouldFormatUppercase?: boolean;
};

export function FormValidationError({
  name,
  displayNestedErrors = true,
  shouldFormatUppercase = true,
  ...textProps
}: FormValidationErrorProps) {
  const { error } = useFormError(name);
  return error ? (
    <FieldError {...textProps}>
      {formatError(error, displayNestedErrors, shouldFormatUppercase)}
    </FieldError>
  ) : null;
}
