import { type FieldError, useFormState } from 'react-hook-form';

import { useEnclosingForm } from './useEnclosingForm';

/** The error of a field in the enclosing form; a nested field goes by its dotted name. */
export const useFormError = (name: string): { error: FieldError | null } => {
  const { control, getFieldState } = useEnclosingForm();
  const formState = useFormState({ control });
  return { error: getFieldState(name, formState).error ?? null };
};
