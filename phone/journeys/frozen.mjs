import { goAndPayFor, pending, returning } from '../customers.mjs';

/**
 * Leaves Alipay's page without paying, is refused there, then loses the connection. At last, pays in Alipay's app for
 * so long that the phone freezes this app.
 */
export const journey = {
  stored: { ...returning, country: '"hk"' },
  customer: 'kai@korvel.example',
  async travel({ press, see, planPayment, expectOrders }) {
    await goAndPayFor('productTileImage_2', press);
    await press('checkoutSelectPaymentOption');
    await press('paymentAlipay');
    planPayment({ result: 'canceled' });
    await press('checkoutPlaceOrderButton');
    planPayment({ result: 'refused' });
    await press('checkoutPlaceOrderButton');
    await see('Something went wrong. Try again.');
    planPayment({ result: 'lost' });
    await press('checkoutPlaceOrderButton');
    await see(pending);
    await press('shoppingBagGoToCheckoutButton');
    await press('checkoutSelectPaymentOption');
    await press('paymentAlipay');
    planPayment({ away: 20 * 60 * 1000 });
    await press('checkoutPlaceOrderButton');
    await see('orderConfirmationOrderTotal');
    await expectOrders(1);
  },
};
