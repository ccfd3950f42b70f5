import type { StyleProp, TextStyle } from 'react-native';

import { formatError } from '../../data/errors/formatError';
import { FieldError } from './FieldError';
import { useFormError } from './useFormError';

type FormValidationErrorProps = {
  name: string;
  /** The name of the field, which phones read out before the error. */
  label?: string;
  isTyping?: boolean;
  id?: string;
  style?: StyleProp<TextStyle>;
  /** If the field is a group without an error of its own, shows the first error inside the group. */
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
