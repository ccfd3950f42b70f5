import { type FieldValues, useFormContext, type UseFormReturn } from 'react-hook-form';

/**
 * For writing and validating. Don't read values from it while rendering: a change wouldn't render the
 * component again.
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
