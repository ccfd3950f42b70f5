import { cardPayments } from '../../../platform/cardPayments';
import type { CardPaymentError } from '../../../platform/cardPayments/contract';
import { findPaymentResult } from '../findPaymentResult';
import type { Confirmation, PaymentFlowContext, PaymentResult } from '../paymentFlow';
import { withProviderTimeout } from '../withProviderTimeout';

async function findResult(
  error: CardPaymentError | undefined,
  clientSecret: string,
): Promise<PaymentResult> {
  // Also if the authentication failed: the shop checks the payment itself.
  if (!error || error.type === 'authentication_error') return 'paid';
  return error.code === 'Canceled' ? 'cancelled' : findPaymentResult('card', clientSecret);
}

/** Lets the customer's bank authenticate the payment, and returns the confirmation with the result. */
export async function authenticateOrder(
  { values, languageCode }: PaymentFlowContext,
  orderUuid: string | null | undefined,
  clientSecret: string | null | undefined,
): Promise<Confirmation> {
  // Without `orderUuid`, the app couldn't confirm the order after the bank's approval.
  if (!orderUuid) throw new Error('There is no order to ask the bank about');
  const secret = clientSecret ?? '';
  const { error } = await withProviderTimeout('paying', cardPayments.authenticate(secret));
  const result = await findResult(error, secret);
  return {
    confirm: {
      baseParams: {
        isSuccess: result === 'paid',
        languageCode,
        paymentMethod: values.paymentMethod ?? '',
        uuid: orderUuid,
      },
    },
    result,
  };
}
