import { type FieldValues, useFormContext, type UseFormReturn } from 'react-hook-form';

/**
 * For writing and validating. React Hook Form changes this object in place, so components must not read from
 * it.
 */
type EnclosingForm<Values extends FieldValues = FieldValues> = Omit<
  UseFormReturn<Values>,
  'watch' | 'formState'
>;

/** The form around a component. Read values with `useWatch`, and everything else with `useFormState`. */
export const useEnclosingForm = <
  Values extends FieldValues = FieldValues,
>(): EnclosingForm<Values> => {
  const form: EnclosingForm<Values> | null = useFormContext<Values>();
  if (!form) {
    throw new Error('A form field stands outside of any form');
  }
  return form;
};
