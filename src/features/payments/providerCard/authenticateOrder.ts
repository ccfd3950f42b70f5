import type { ConfirmOrderInput } from '../../../data/commerce/generated';
import { cardPayments } from '../../../platform/cardPayments';
import type { PaymentFlowContext } from '../paymentFlow';
import { withProviderTimeout } from '../withProviderTimeout';

/** Lets the customer's bank authenticate the payment, and returns the confirmation with the result. */
export async function authenticateOrder(
  { values, languageCode }: PaymentFlowContext,
  orderUuid: string | null | undefined,
  clientSecret: string | null | undefined,
): Promise<ConfirmOrderInput> {
  // Without `orderUuid`, the app couldn't confirm the order after the bank's approval.
  if (!orderUuid) throw new Error('There is no order to ask the bank about');
  const { error } = await withProviderTimeout(
    'paying',
    cardPayments.authenticate(clientSecret ?? ''),
  );
  return {
    baseParams: {
      // Also true if the authentication failed: the shop checks the payment itself.
      isSuccess: !error || error.type === 'authentication_error',
      languageCode,
      paymentMethod: values.paymentMethod ?? '',
      uuid: orderUuid,
    },
  };
}
