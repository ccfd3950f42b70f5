import { type FieldError, useFormState } from 'react-hook-form';

import { useEnclosingForm } from './useEnclosingForm';

/** The error of a field in the enclosing form. The name of a nested field contains full stops. */
export const useFormError = (name: string): { error: FieldError | null } => {
  const { control, getFieldState } = useEnclosingForm();
  const formState = useFormState({ control });
  return { error: getFieldState(name, formState).error ?? null };
};
