import { settings } from '../../base/settings/settings';
import type { BillingDetails, CardPayments } from './contract';

// Loaded only for customers who pay, because the provider's library is large.
const provider = () => import('@stripe/stripe-react-native');

/**
 * Brings customers back to the app after a payment, on iOS. The provider's library builds the same link from
 * `urlScheme`. On Android, it uses a link of its own.
 */
const returnAddress = `${settings.stripeRedirectionLink}://safepay`;

const dataOf = (contact: BillingDetails | undefined) => ({
  billingDetails: contact,
  shippingDetails: contact,
});

export const cardPayments: CardPayments = {
  async initialise({ accountId, ...account }) {
    const { initStripe } = await provider();
    await initStripe({ ...account, stripeAccountId: accountId });
  },
  async createCardPaymentMethod(billingDetails) {
    const { createPaymentMethod } = await provider();
    const { paymentMethod, error } = await createPaymentMethod({
      paymentMethodType: 'Card',
      paymentMethodData: { billingDetails },
    });
    return { paymentMethodId: paymentMethod?.id, error };
  },
  async createRedirectPaymentMethod(type, contact) {
    const { createPaymentMethod } = await provider();
    const { paymentMethod, error } = await createPaymentMethod({
      paymentMethodType: type,
      paymentMethodData: dataOf(contact),
    });
    return { paymentMethodId: paymentMethod?.id, error };
  },
  async authenticate(clientSecret) {
    const { handleNextAction } = await provider();
    // When the bank's page opens this URL, iOS closes the page.
    const { error } = await handleNextAction(clientSecret, returnAddress);
    return { error };
  },
  async confirmRedirectPayment(type, clientSecret, contact) {
    const { confirmPayment } = await provider();
    const { paymentIntent, error } = await confirmPayment(
      clientSecret,
      type === 'Alipay'
        ? { paymentMethodType: type }
        : { paymentMethodType: type, paymentMethodData: dataOf(contact) },
    );
    return { status: paymentIntent?.status, error };
  },
  async fetchStatus(clientSecret) {
    const { retrievePaymentIntent } = await provider();
    const { paymentIntent, error } = await retrievePaymentIntent(clientSecret);
    if (paymentIntent) return paymentIntent.status;
    // The SDKs give a type only to errors of the provider's server, not to a lost connection.
    if (error?.type === 'invalid_request_error') return 'Unknown';
    throw new Error(error?.message);
  },
  async completeReturn(link) {
    const { handleURLCallback } = await provider();
    await handleURLCallback(link);
  },
};
