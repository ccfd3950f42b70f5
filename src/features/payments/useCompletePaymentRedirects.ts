import { useEffect } from 'react';

import { cardPayments } from '../../platform/cardPayments';
import { openUrl } from '../../platform/openUrl';
import { isPaymentRedirect, paymentRedirects } from '../../platform/paymentRedirects';

/**
 * Passes the return link of a payment to the provider's SDK, which waits for it. On iOS, this also closes the
 * bank's page.
 */
export const useCompletePaymentRedirects = () =>
  useEffect(() => {
    const complete = (link: string | null) => {
      // If this fails, the payment stays in the list of started payments.
      if (link && isPaymentRedirect(link)) cardPayments.completeReturn(link).catch(() => {});
    };
    openUrl.initialLink().then(complete, () => {});
    return paymentRedirects.read(complete);
  }, []);
