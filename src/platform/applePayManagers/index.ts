import { NativeEventEmitter, NativeModules } from 'react-native';

import type { ApplePayManager, StripeApplePayManager } from './contract';

// The Android shell has neither of these two managers.
const stripe: Omit<StripeApplePayManager, 'onDismiss'> = NativeModules.StripeApplePayManager;
const firstData: ApplePayManager = NativeModules.FirstDataApplePayManager;
const emitter = new NativeEventEmitter(NativeModules.StripeApplePayManager);

export const stripeApplePayManager: StripeApplePayManager = {
  buildPaymentSummaryItems: (...items) => stripe.buildPaymentSummaryItems(...items),
  buildPaymentRequest: (...request) => stripe.buildPaymentRequest(...request),
  paymentRequest: () => stripe.paymentRequest(),
  confirmStripe: (clientSecret) => stripe.confirmStripe(clientSecret),
  onDismiss: (listener) => emitter.addListener('onStripeApplePayDismiss', listener),
};

export const firstDataApplePayManager: ApplePayManager = {
  buildPaymentSummaryItems: (...items) => firstData.buildPaymentSummaryItems(...items),
  buildPaymentRequest: (...request) => firstData.buildPaymentRequest(...request),
  paymentRequest: () => firstData.paymentRequest(),
};
