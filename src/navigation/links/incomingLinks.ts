import { createInbox } from '../../platform/inbox';
import { openUrl } from '../../platform/openUrl';
import { isPaymentReturn } from '../../platform/paymentReturns';

/** Those that may lead somewhere in the app. */
export const incomingLinks = createInbox<string>((listener) =>
  openUrl.onLink((url) => {
    if (!isPaymentReturn(url)) listener(url);
  }),
);
