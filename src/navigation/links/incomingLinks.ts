import { createEventBuffer } from '../../platform/eventBuffer';
import { openUrl } from '../../platform/openUrl';
import { isPaymentRedirect } from '../../platform/paymentRedirects';

/** Links that may open a screen. Links that end a payment are in `paymentRedirects`. */
export const incomingLinks = createEventBuffer<string>((listener) =>
  openUrl.onLink((url) => {
    if (!isPaymentRedirect(url)) listener(url);
  }),
);
