import { goAndPayFor, history, mina, pending, returning } from '../customers.mjs';

/** Opens a notification, scrolls through a listing, and orders a product from further down. */
export const journey = {
  stored: returning,
  customer: mina,
  notification: { uri: 'https://www.korvel.example/en-ca/women/products', source: 'Braze' },
  hasApplePay: true,
  async travel(hands) {
    const { platform, press, drag, answerNext, see, seeNoMore, scrollTo, tapNotification } = hands;
    await scrollTo('productTileImage_108');
    await goAndPayFor('productTileImage_108', press);
    if (platform === 'ios') {
      // Apple Pay is selected already.
      await press('checkoutPlaceOrderButton');
      const total = 'orderConfirmationOrderTotal';
      await drag(total, { y: -100 });
      // Scrolls the confirmation back up. Only the next swipe closes it.
      await drag(total, { y: 500 });
      await drag(total, { y: 500 });
      await seeNoMore(total);
    } else {
      await press('checkoutSelectPaymentOption');
      await press('paymentKlarna');
      await answerNext({ operation: 'PlaceOrderKlarna', done: true, noAnswer: true });
      await press('checkoutPlaceOrderButton');
      await see(pending);
    }
    await tapNotification(history);
    await see('orderTile-#K700010');
  },
};
