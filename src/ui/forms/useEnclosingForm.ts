import { type FieldValues, useFormContext, type UseFormReturn } from 'react-hook-form';

/** To write into the form and to check it. Its methods never change, so what it holds is read elsewhere. */
type EnclosingForm<Values extends FieldValues = FieldValues> = Omit<
  UseFormReturn<Values>,
  'watch' | 'formState'
>;

/** The form around a view. Values are read through `useWatch`, everything else through `useFormState`. */
export const useEnclosingForm = <
  Values extends FieldValues = FieldValues,
>(): EnclosingForm<Values> => {
  const form: EnclosingForm<Values> | null = useFormContext<Values>();
  if (!form) {
    throw new Error('A form field stands outside of any form');
  }
  return form;
};
