import type { ConfirmOrderInput } from '../../../data/commerce/generated';
import { cardPayments } from '../../../platform/cardPayments';
import { withProviderTimeout } from '../withProviderTimeout';
import type { PaymentFlowContext } from '../paymentFlow';

/** The customer's bank authenticates the payment, and the confirmation reports what came of it. */
export async function authenticateOrder(
  { values, languageCode }: PaymentFlowContext,
  orderUuid: string | null | undefined,
  clientSecret: string | null | undefined,
): Promise<ConfirmOrderInput> {
  // Without its number, an order that the bank agrees to could not be confirmed.
  if (!orderUuid) throw new Error('There is no order to ask the bank about');
  const { error } = await withProviderTimeout(
    'paying',
    cardPayments.authenticate(clientSecret ?? ''),
  );
  return {
    baseParams: {
      // The shop decides from the payment itself whether the bank was content.
      isSuccess: !error || error.type === 'authentication_error',
      languageCode,
      paymentMethod: values.paymentMethod ?? '',
      uuid: orderUuid,
    },
  };
}
