import { createEventChannel } from '../eventChannel.web';
import { fakeRequest, fakeCall } from '../fake.web';
import type { ApplePayManager, StripeApplePayManager } from './contract';

/** Testers use this event to close the payment sheet, as a customer or the system would. */
export const applePaySheet = createEventChannel<{ dismissed: void }>();

function createManager(name: string, answer: object): ApplePayManager {
  let isBuilt = false;
  return {
    buildPaymentSummaryItems: fakeCall(`${name}.buildPaymentSummaryItems`),
    buildPaymentRequest: fakeCall(`${name}.buildPaymentRequest`, () => {
      isBuilt = true;
    }),
    paymentRequest: fakeRequest(`${name}.paymentRequest`, () => {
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
  confirmStripe: fakeRequest('stripeApplePayManager.confirmStripe', () => undefined),
  onDismiss: (listener) => applePaySheet.addListener('dismissed', listener),
};

export const firstDataApplePayManager = createManager('firstDataApplePayManager', {
  paymentNetwork: 'Visa',
  data: 'sealed-by-apple-4242',
});
