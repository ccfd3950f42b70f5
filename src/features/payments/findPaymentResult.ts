import { createNetworkError } from '../../data/errors/networkError';
import { cardPayments } from '../../platform/cardPayments';
import type { PaymentStatus } from '../../platform/cardPayments/contract';
import { reachServer } from '../checkout/reachServer';
import type { PaymentResult } from './paymentFlow';
import { withProviderTimeout } from './withProviderTimeout';

/** How a payment has ended, by its status after an error. */
const results: Record<PaymentStatus, Record<'card' | 'klarna' | 'alipay', PaymentResult>> = {
  Succeeded: { card: 'paid', klarna: 'paid', alipay: 'paid' },
  RequiresCapture: { card: 'paid', klarna: 'paid', alipay: 'unknown' },
  RequiresConfirmation: { card: 'paid', klarna: 'paid', alipay: 'unknown' },
  Processing: { card: 'paid', klarna: 'unknown', alipay: 'unknown' },
  RequiresPaymentMethod: { card: 'refused', klarna: 'refused', alipay: 'refused' },
  Canceled: { card: 'refused', klarna: 'refused', alipay: 'refused' },
  RequiresAction: { card: 'unknown', klarna: 'unknown', alipay: 'unknown' },
  Unknown: { card: 'unknown', klarna: 'unknown', alipay: 'unknown' },
};

/**
 * Finds out from the payment provider how a payment has ended. Call this after an error of the provider's SDK: the
 * SDK reports a refusal and a lost connection in the same way, and after a lost connection, the customer may have
 * paid.
 */
export async function findPaymentResult(
  method: keyof (typeof results)[PaymentStatus],
  clientSecret: string,
): Promise<PaymentResult> {
  const ask = async () => {
    try {
      return await withProviderTimeout('reading', cardPayments.fetchStatus(clientSecret));
    } catch (error) {
      throw createNetworkError(error);
    }
  };
  // Without a client secret, the provider can't be asked.
  const answer = clientSecret ? reachServer(ask, '5 minutes') : undefined;
  const status = await answer?.catch(() => undefined);
  return results[status ?? 'Unknown'][method];
}
