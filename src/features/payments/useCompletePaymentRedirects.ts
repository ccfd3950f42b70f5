import { useEffect } from 'react';

import { cardPayments } from '../../platform/cardPayments';
import { openUrl } from '../../platform/openUrl';
import { isPaymentRedirect, paymentRedirects } from '../../platform/paymentRedirects';

/**
 * Passes the return link of a payment to the provider's SDK, from any screen, because the payment waits for
 * it. On iOS, nothing else closes the bank's page after it has checked a card.
 */
export const useCompletePaymentRedirects = () =>
  useEffect(() => {
    const complete = (link: string | null) => {
      // Fails if the provider no longer knows the payment, which then stays unpaid.
      if (link && isPaymentRedirect(link)) cardPayments.completeReturn(link).catch(() => {});
    };
    openUrl.initialLink().then(complete, () => {});
    return paymentRedirects.read(complete);
  }, []);
