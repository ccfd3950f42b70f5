import type { CardPayments } from './contract';

// The provider's library is large, and only a customer who pays needs it.
const provider = () => import('@stripe/stripe-react-native');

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
  async authenticate(clientSecret) {
    const { handleNextAction } = await provider();
    const { error } = await handleNextAction(clientSecret);
    return { error };
  },
};
