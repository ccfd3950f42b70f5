import { cardPayments } from '../../../platform/cardPayments';
import { EPaymentMethod } from '../../../state/enums';
import type { AddCreditCardFormValues } from '../../payments/addCreditCardFormValues';
import { toBillingDetails } from '../../payments/billingDetails';
import type { OrderHolder } from './createOrderHolder';
import { fillInCard } from './payment';

/** The provider's client reads a card from its own field, and gives a name to pay with. */
export function createProviderCardReader(holder: OrderHolder) {
  let cardsRead = 0;

  return async function setCreditCardStripePayment(card: AddCreditCardFormValues): Promise<void> {
    cardsRead += 1;
    const number = cardsRead;
    const values = {
      ...fillInCard(holder.order(), card),
      savedCardId: undefined,
      token: undefined,
    };
    holder.dispatch({ type: 'filled', values });
    holder.setProgress({ loadingStripe: true });

    const { billingAddress } = holder.order().values;
    const { customerEmail } = holder.services();
    const { paymentMethodId } = await cardPayments
      .createCardPaymentMethod(toBillingDetails(card.cardHolderName, customerEmail, billingAddress))
      .catch(() => ({ paymentMethodId: undefined }));

    if (number !== cardsRead) return;
    holder.setProgress({ loadingStripe: false });
    const { paymentMethod, savedCardId } = holder.order().values;
    // Another way of paying may have been chosen meanwhile.
    if (paymentMethod !== EPaymentMethod.CREDIT_CARD || savedCardId) return;
    if (paymentMethodId) {
      holder.dispatch({ type: 'filled', values: { token: JSON.stringify({ paymentMethodId }) } });
    } else {
      holder.dispatch({ type: 'methodChosen', method: undefined });
      holder.report({ type: 'toast', message: 'error.internalError' });
    }
  };
}
