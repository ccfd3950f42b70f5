import { createEventBuffer } from './eventBuffer';
import { openUrl } from './openUrl';

/** Whether a customer comes back with this link from a payment outside the app. Only the provider may read it. */
export const isPaymentRedirect = (url: string) => url.includes('safepay');

export const paymentRedirects = createEventBuffer<string>((listener) =>
  openUrl.onLink((url) => {
    if (isPaymentRedirect(url)) listener(url);
  }),
);
