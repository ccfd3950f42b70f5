import { goAndPay, goAndPayFor, pending, returning } from '../customers.mjs';

/**
 * Pays with a card twice. For the first order, the customer approves the payment in the bank's app. At the return,
 * the connection is dead, both for the app and for the payment provider. The phone sends the second order twice,
 * because its connection has died before the answer.
 */
export const journey = {
  stored: { ...returning, country: '"fr"' },
  customer: 'lena@korvel.example',
  async travel({ press, type, typeCard, see, breakNext, planPayment, expectOrders }) {
    async function payWith(lastDigits) {
      await press('checkoutSelectPaymentOption');
      await press('paymentCreditCard');
      await type('paymentCardHolderNameInputBox', 'Lena Marchetti');
      await typeCard('paymentCardStripeBox', lastDigits);
      await press('paymentAddCardButton');
      await press('checkoutPlaceOrderButton');
    }
    await goAndPayFor('productTileImage_2', press);
    planPayment({ result: 'paid, then lost', away: 20 * 60 * 1000 });
    await payWith('3220');
    await see('orderConfirmationOrderTotal');
    await expectOrders(1);

    await press('orderConfirmationTopRightDoneButton');
    await goAndPay(press);
    breakNext({ operation: 'PlaceOrderCredit', at: 'answer', isSentAgain: true });
    await payWith('4242');
    await see(pending);
    await expectOrders(2);
  },
};
