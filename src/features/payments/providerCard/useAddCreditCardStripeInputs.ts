import { useEffect, useEffectEvent, useState } from 'react';

import { useTranslation } from '../../../i18n/useTranslation';
import type { CardDetails } from '../../../platform/cardField/contract';
import { EAddCreditCardField } from '../../../ui/forms/fieldNames';
import { useEnclosingForm } from '../../../ui/forms/useEnclosingForm';
import { useFormError } from '../../../ui/forms/useFormError';
import { useTextInputFocusNext } from '../../../ui/forms/useTextInputFocusNext';
import { stripeMessages } from '../../../ui/forms/validationSchemas';
import { useCheckout } from '../../checkout/checkout';
import type { AddCreditCardFormValues } from '../addCreditCardFormValues';
import { validateCard } from './validateCard';

const { STRIPE } = EAddCreditCardField;
const cardParts: readonly (string | null | undefined)[] = ['CardNumber', 'ExpiryDate', 'Cvc'];

/** Copies the data and errors of Stripe's card field into the enclosing form. */
export const useAddCreditCardStripeInputs = () => {
  const { t } = useTranslation();
  const { paymentMethods } = useCheckout();
  const { register, setValue, setError, clearErrors } = useEnclosingForm<AddCreditCardFormValues>();
  const { error } = useFormError(STRIPE);
  const [details, setDetails] = useState<CardDetails>();
  const [isCardFieldFocused, setIsCardFieldFocused] = useState(false);
  const [fieldTouched, setFieldTouched] = useState(false);

  useEffect(() => {
    // Stripe's card field doesn't register itself with the form.
    register(STRIPE);
  }, [register]);

  const validateCardData = useEffectEvent(() => {
    const { stripe, shown } = details
      ? validateCard(details, { isFocused: isCardFieldFocused, methods: paymentMethods })
      : {};
    setValue(STRIPE, stripe || undefined);
    setValue('paymentMethodParams.cardType', details?.brand.toLowerCase() ?? '');
    setValue('paymentMethodParams.lastDigits', details?.last4);
    setValue('expirationDate.expirationMonth', details?.expiryMonth ?? '');
    setValue('expirationDate.expirationYear', details?.expiryYear ?? '');

    const isMissing = !details && !isCardFieldFocused;
    const message = isMissing ? 'error.requiredField' : shown && stripeMessages[shown];
    if (message) setError(STRIPE, { type: shown ?? 'required', message: t(message) });
    else clearErrors(STRIPE);
  });
  useEffect(() => {
    if (fieldTouched) validateCardData();
  }, [fieldTouched, details, isCardFieldFocused, paymentMethods, t]);

  return {
    fieldTouched,
    stripeHasError: error !== null,
    isCardFieldFocused,
    handleStripeCardChange(changed: CardDetails) {
      setDetails(changed);
      setFieldTouched(true);
    },
    handleStripeCardFocus: (part?: string | null) =>
      setIsCardFieldFocused(cardParts.includes(part)),
    handleStripeCardBlur() {
      setIsCardFieldFocused(false);
      setFieldTouched(true);
    },
    ...useTextInputFocusNext(),
  };
};
