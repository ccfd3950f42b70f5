import { createEventBuffer } from '../../platform/eventBuffer';
import { openUrl } from '../../platform/openUrl';
import { isPaymentRedirect } from '../../platform/paymentRedirects';

/** Those that may lead somewhere in the app. */
export const incomingLinks = createEventBuffer<string>((listener) =>
  openUrl.onLink((url) => {
    if (!isPaymentRedirect(url)) listener(url);
  }),
);
