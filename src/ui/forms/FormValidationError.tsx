import { useEffect, useRef } from 'react';
import { useFormState } from 'react-hook-form';
import { Platform, type StyleProp, type TextStyle } from 'react-native';

import { formatError } from '../../data/errors/formatError';
import { announce, useLiveText } from '../announce';
import { createStyles } from '../createStyles';
import { Typography } from '../Typography';
import { useEnclosingForm } from './useEnclosingForm';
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

/** A press that fails by the same error as before changes nothing that a phone would read out. */
const useRepeatedError = (message: string | undefined) => {
  const { submitCount } = useFormState({ control: useEnclosingForm().control });
  const last = useRef({ message, submitCount });
  useEffect(() => {
    const before = last.current;
    last.current = { message, submitCount };
    const isRepeated = submitCount > before.submitCount && message === before.message;
    return isRepeated && message && Platform.OS !== 'web' ? announce(message) : undefined;
  }, [message, submitCount]);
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
  const message = text && [label?.trim(), text].filter(Boolean).join(', ');
  useLiveText(message);
  useRepeatedError(message);
  return error ? (
    <Typography id={id} size="sm" style={[styles.text, style]}>
      {text}
    </Typography>
  ) : null;
}

const styles = createStyles({ text: { color: '$textColorError' } });
