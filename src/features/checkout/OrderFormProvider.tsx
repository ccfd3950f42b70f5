/*
 * Wraps a screen so that it renders only after the checkout's code has loaded, with the order form
 * in React Hook Form's context. Until then, a loading indicator takes its place.
 */
import { useEffect, useState, type ComponentType, type PropsWithChildren } from 'react';
import { FormProvider, useFormState } from 'react-hook-form';

import { LoadingIndicator } from '../../ui/feedback/LoadingIndicator';
import { useCheckout, useCheckoutLoader } from './checkout';

/**
 * Must render only once the checkout has loaded: before that, reading `form` throws.
 */
const Form = ({ children }: PropsWithChildren) => {
  const { form } = useCheckout();
  const formState = useFormState({ control: form.control });
  return (
    <FormProvider {...form} formState={formState}>
      {children}
    </FormProvider>
  );
};

/** Provides the order form to the checkout's screens, once the checkout's code has loaded. */
const OrderFormProvider = ({ children }: PropsWithChildren) => {
  const { isLoaded, load } = useCheckoutLoader();
  const [failure, setFailure] = useState<unknown>();
  useEffect(() => {
    if (!isLoaded) load().catch(setFailure);
  }, [isLoaded, load]);
  // Throwing while rendering passes the failure to the nearest error boundary, which a rejected
  // promise in an effect wouldn't reach.
  if (failure) throw failure;
  return isLoaded ? <Form>{children}</Form> : <LoadingIndicator />;
};

export const withOrderForm = <Props extends object>(Screen: ComponentType<Props>) => {
  const ScreenWithOrderForm = (props: Props) => (
    <OrderFormProvider>
      <Screen {...props} />
    </OrderFormProvider>
  );
  return ScreenWithOrderForm;
};
