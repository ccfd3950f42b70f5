import { errorToText } from '../../../base/logs/errorText';
import { Variant } from '../../../base/toast';
import { i18n } from '../../../i18n/localeSetup';
import { cardPayments } from '../../../platform/cardPayments';
import type {
  BillingDetails,
  CardPaymentError,
  RedirectPayment,
} from '../../../platform/cardPayments/contract';
import type { OrderFormValues } from '../../checkout/orderFormValues';
import type { PaymentFlowContext } from '../paymentFlow';
import { withProviderTimeout } from '../withProviderTimeout';

export const notifyInternalError = ({ notify }: PaymentFlowContext) =>
  notify({
    variant: Variant.ERROR,
    message: i18n.t('error.internalError'),
    ctaTitle: i18n.t('toast.dismiss'),
  });

/** Creates the provider's payment method for a payment outside the app. If this fails, it shows an error. */
export async function prepareRedirectPayment(
  type: RedirectPayment,
  contact: BillingDetails,
  order: PaymentFlowContext,
): Promise<{ values: OrderFormValues } | { error: CardPaymentError | undefined }> {
  const { checkout } = order;
  const { tokenizer, processor } = checkout.selectedPaymentMethod ?? {};
  const { paymentMethodId, error } = await withProviderTimeout(
    'reading',
    cardPayments.createRedirectPaymentMethod(type, contact),
  ).catch((failure: unknown) => ({
    paymentMethodId: undefined,
    error: { message: errorToText(failure) },
  }));
  if (paymentMethodId) {
    return {
      values: {
        tokenizer: tokenizer?.name ?? '',
        paymentProcessor: processor?.id ?? '',
        token: paymentMethodId,
      },
    };
  }
  notifyInternalError(order);
  return { error };
}
