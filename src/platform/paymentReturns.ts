import { createInbox } from './inbox';
import { openUrl } from './openUrl';

/** Whether a customer comes back with this link from a payment outside the app. Only the provider may read it. */
export const isPaymentReturn = (url: string) => url.includes('safepay');

export const paymentReturns = createInbox<string>((listener) =>
  openUrl.onLink((url) => {
    if (isPaymentReturn(url)) listener(url);
  }),
);
