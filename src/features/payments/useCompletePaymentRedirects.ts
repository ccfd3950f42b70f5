import { useEffect } from 'react';

import { cardPayments } from '../../platform/cardPayments';
import { openUrl } from '../../platform/openUrl';
import { isPaymentRedirect, paymentRedirects } from '../../platform/paymentRedirects';

/**
 * Hands the links that bring a customer back from paying to the provider, wherever they have gone in the app
 * meanwhile: the payment waits for it. On iOS nothing else closes the page of a bank that has checked a card.
 */
export const useCompletePaymentRedirects = () =>
  useEffect(() => {
    const complete = (link: string | null) => {
      // A payment that the provider has forgotten stays unpaid.
      if (link && isPaymentRedirect(link)) cardPayments.completeReturn(link).catch(() => {});
    };
    openUrl.initialLink().then(complete, () => {});
    return paymentRedirects.read(complete);
  }, []);
