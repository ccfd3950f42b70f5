import type { ComponentProps } from 'react';
import type { FieldValues } from 'react-hook-form';
import { Platform } from 'react-native';

import { TextField } from './TextField';
import { useEnclosingForm } from './useEnclosingForm';

type SubmitTextFieldProps<Values> = ComponentProps<typeof TextField> & {
  onSubmit: (values: Values) => void;
};

/** Phones put their keyboard away with the focus. In a browser it would be lost when the answer is a refusal. */
const focusAfterwards = Platform.OS === 'web' ? { blurOnSubmit: false } : {};

/** The last that is typed into a form: the keyboard's own key sends it. */
export function SubmitTextField<Values extends FieldValues>({
  onSubmit,
  ...fieldProps
}: SubmitTextFieldProps<Values>) {
  const { getValues, handleSubmit } = useEnclosingForm<Values>();
  const submit = () => {
    // With a question still open below, the key only puts the keyboard away.
    if (Object.values(getValues()).every(Boolean)) void handleSubmit(onSubmit)();
  };
  return (
    <TextField {...focusAfterwards} {...fieldProps} returnKeyType="done" onSubmitEditing={submit} />
  );
}
