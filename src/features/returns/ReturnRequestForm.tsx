import type { PropsWithChildren } from 'react';
import { FormProvider, useForm, type Resolver } from 'react-hook-form';

import { useCloseForNextCustomer } from '../account/useCloseForNextCustomer';
import { listMissing, type ReturnFormValues } from './returnFormValues';
import { useReturnContext } from './returnRequest';

const resolver: Resolver<ReturnFormValues> = (values) => {
  const missing = listMissing(values);
  return missing.length === 0
    ? { values, errors: {} }
    : {
        values: {},
        errors: Object.fromEntries(missing.map((name) => [name, { type: 'required' }])),
      };
};

/**
 * Validates the return with React Hook Form, and gives each section its errors. The form follows the return
 * and never changes it.
 */
export const ReturnRequestForm = ({ children }: PropsWithChildren) => {
  useCloseForNextCustomer();
  const form = useForm<ReturnFormValues>({
    values: useReturnContext().values,
    resetOptions: { keepErrors: true },
    resolver,
  });
  return <FormProvider {...form}>{children}</FormProvider>;
};
