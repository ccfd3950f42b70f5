import type { ComponentProps } from 'react';
import type { FieldValues } from 'react-hook-form';
import { Platform } from 'react-native';

import { TextField } from './TextField';
import { useEnclosingForm } from './useEnclosingForm';

type SubmitTextFieldProps<Values> = ComponentProps<typeof TextField> & {
  onSubmit: (values: Values) => void;
};

/**
 * After a submit, the field keeps the focus in browsers. On phones, it loses the focus, so that the keyboard
 * closes.
 */
const focusAfterwards = Platform.OS === 'web' ? { blurOnSubmit: false } : {};

/** The last text field of a form: the keyboard's "done" key submits the form. */
export function SubmitTextField<Values extends FieldValues>({
  onSubmit,
  ...fieldProps
}: SubmitTextFieldProps<Values>) {
  const { getValues, handleSubmit } = useEnclosingForm<Values>();
  const submit = () => {
    // If a field is still empty, the key only hides the keyboard. Nested fields aren't checked here.
    if (Object.values(getValues()).every(Boolean)) void handleSubmit(onSubmit)();
  };
  return (
    <TextField {...focusAfterwards} {...fieldProps} returnKeyType="done" onSubmitEditing={submit} />
  );
}
