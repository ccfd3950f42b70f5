import { useEffect } from 'react';

import { EPaymentMethod } from '../../../base/enums';
import { settings } from '../../../base/settings/settings';
import { cardPayments } from '../../../platform/cardPayments';
import type { PaymentMethod } from '../../payments/paymentMethods';

/** What the provider needs beside its keys, for the ways of paying that leave the app or use its wallet. */
const getExtras = (method: string) => {
  switch (method) {
    case EPaymentMethod.APPLE_PAY:
      return { merchantIdentifier: settings.stripeMerchantIdentifier };
    case EPaymentMethod.ALIPAY:
    case EPaymentMethod.KLARNA:
      return { urlScheme: settings.stripeRedirectionLink };
    default:
      return {};
  }
};

/** Each method may be charged through another account of the card-payment provider. */
export const useCardPaymentProvider = (method: PaymentMethod | null | undefined): void => {
  useEffect(() => {
    const { name, publishableKey, accountId } = method?.tokenizer ?? {};
    if (!method || name !== 'stripe' || !publishableKey || !accountId) return;
    cardPayments
      .initialise({ publishableKey, accountId, ...getExtras(method.name) })
      // The provider says so again when it is asked to charge.
      .catch(() => {});
  }, [method]);
};
