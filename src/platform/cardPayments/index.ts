import { settings } from '../../base/settings/settings';
import type { BillingDetails, CardPayments } from './contract';

// The provider's library is large, and only a customer who pays needs it.
const provider = () => import('@stripe/stripe-react-native');

/** The address at which the library knows a customer who comes back, as `paymentRedirects` does. */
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
    // By this address iOS closes the bank's page when the customer is done there.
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
  async completeReturn(link) {
    const { handleURLCallback } = await provider();
    await handleURLCallback(link);
  },
};
