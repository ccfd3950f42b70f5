import { cardPayments } from '../../../platform/cardPayments';
import type { AddCreditCardFormValues } from '../../payments/addCreditCardFormValues';
import { toBillingDetails } from '../../payments/billingDetails';
import type { OrderHolder } from './createOrderHolder';

/** The provider's client reads a card from its own field, and gives a name to pay with. */
export function createProviderCardReader(holder: OrderHolder) {
  let cardsRead = 0;

  return async function setCreditCardStripePayment(card: AddCreditCardFormValues): Promise<void> {
    cardsRead += 1;
    const number = cardsRead;
    holder.dispatch({
      type: 'cardTyped',
      card,
      values: { savedCardId: undefined, token: undefined },
    });
    holder.setProgress({ loadingStripe: true });

    const { shippingAddress, billingAddress = shippingAddress } = holder.order().values;
    const { customerEmail } = holder.services();
    const { paymentMethodId } = await cardPayments
      .createCardPaymentMethod(toBillingDetails(card.cardHolderName, customerEmail, billingAddress))
      .catch(() => ({ paymentMethodId: undefined }));

    if (number !== cardsRead) return;
    holder.setProgress({ loadingStripe: false });
    holder.dispatch({
      type: 'cardRead',
      token: paymentMethodId && JSON.stringify({ paymentMethodId }),
    });
  };
}
