import { createEventChannel } from '../eventChannel.web';
import { asked, recorded } from '../standIn.web';
import type { ApplePayManager, StripeApplePayManager } from './contract';

/** The sheet goes away by itself, or the customer swipes it away. */
export const applePaySheet = createEventChannel<{ dismissed: void }>();

function createManager(name: string, answer: object): ApplePayManager {
  let isBuilt = false;
  return {
    buildPaymentSummaryItems: recorded(`${name}.buildPaymentSummaryItems`),
    buildPaymentRequest: recorded(`${name}.buildPaymentRequest`, () => {
      isBuilt = true;
    }),
    paymentRequest: asked(`${name}.paymentRequest`, () => {
      if (!isBuilt) throw new Error('The payment sheet was opened before it was built');
      return JSON.stringify(answer);
    }),
  };
}

export const stripeApplePayManager: StripeApplePayManager = {
  ...createManager('stripeApplePayManager', {
    paymentNetwork: 'Visa',
    paymentMethodId: 'pm_local_applepay_4242',
  }),
  confirmStripe: asked('stripeApplePayManager.confirmStripe', () => undefined),
  onDismiss: (listener) => applePaySheet.addListener('dismissed', listener),
};

export const firstDataApplePayManager = createManager('firstDataApplePayManager', {
  paymentNetwork: 'Visa',
  data: 'sealed-by-apple-4242',
});
