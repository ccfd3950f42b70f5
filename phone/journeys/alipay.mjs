import { goAndPayFor, returning } from '../customers.mjs';

const app = {
  android: 'intent://platformapi/startapp#Intent;scheme=alipays;end',
  ios: 'alipays://platformapi/startapp',
};

/**
 * Goes from Alipay's page to Alipay's app. Meanwhile, the system ends the page's process. The page goes on where
 * it was, and the customer can still pay.
 */
export const journey = {
  stored: { ...returning, country: '"cn"' },
  customer: 'lian@korvel.example',
  async travel(hands) {
    const { platform, press, see, seeOpened, expectOrders } = hands;
    const { beBusy, openFromPage, openWindowFromPage, endPage, followInPage } = hands;
    await goAndPayFor('productTileImage_2', press);
    await press('checkoutSelectPaymentOption');
    await press('paymentAlipay');
    await press('checkoutPlaceOrderButton');
    await openWindowFromPage('https://alipay.example/terms');
    await seeOpened('https://alipay.example/terms');
    beBusy();
    await openFromPage(app[platform]);
    await seeOpened('alipays://platformapi/startapp');
    const losePage = async () => {
      await endPage();
      // iOS can load the page again in its old view.
      if (platform === 'android') await press('loadFailureRetry');
    };
    await losePage();
    await openFromPage('https://paypal.example/checkoutnow');
    await losePage();
    // The payment hasn't begun again with Alipay's form: the page is still the second one.
    await followInPage('User agreement');
    await press('webViewBack');
    await press('questionConfirm');
    await press('checkoutPlaceOrderButton');
    await followInPage('Pay now');
    await see('orderConfirmationOrderTotal');
    await expectOrders(1);
  },
};
