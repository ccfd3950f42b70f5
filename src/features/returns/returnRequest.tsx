import { useMemo, type PropsWithChildren } from 'react';
import { FormProvider, useForm, type FieldValues, type UseFormReturn } from 'react-hook-form';

import { createContext } from '../../state/createContext';

export type ReturnState = { form: UseFormReturn<FieldValues> };

const { Provider, useContext } = createContext<ReturnState>();

export const useReturnContext = useContext;

export const useReturnState = (): ReturnState => {
  const form = useForm<FieldValues>();
  return useMemo(() => ({ form }), [form]);
};

export const ReturnProvider = ({ children }: PropsWithChildren) => (
  <Provider value={useReturnState()}>{children}</Provider>
);

/** Binds the fields inside to the return's form. Around the whole app, it would catch those of others. */
export const ReturnForm = ({ children }: PropsWithChildren) => (
  <FormProvider {...useReturnContext().form}>{children}</FormProvider>
);
