import { createEventBuffer } from './eventBuffer';
import { openUrl } from './openUrl';

/** Whether the link ends a payment outside the app. Only the payment provider may read such a link. */
export const isPaymentRedirect = (url: string) => url.includes('safepay');

export const paymentRedirects = createEventBuffer<string>((listener) =>
  openUrl.onLink((url) => {
    if (isPaymentRedirect(url)) listener(url);
  }),
);
