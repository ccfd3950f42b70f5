import { mina } from '../customers.mjs';

/** How the customer of each phone pays. */
const payments = {
  async android({ press, goBack, beBusy, followInPage, see }) {
    await press('paymentPayPal');
    await press('checkoutPlaceOrderButton');
    await see('webViewBack');
    goBack();
    await press('questionConfirm');
    await press('checkoutPlaceOrderButton');
    beBusy();
    await followInPage('Pay now');
  },
  async ios({ press, type, typeCard }) {
    await press('paymentCreditCard');
    await type('paymentCardHolderNameInputBox', 'Lena Marchetti');
    await typeCard('paymentCardStripeBox', '4242');
    await press('paymentAddCardButton');
    await press('checkoutPlaceOrderButton');
  },
};
const people = {
  android: {
    email: mina,
    password: 'Mina-2026',
    location: 'android.permission.ACCESS_COARSE_LOCATION',
  },
  ios: {
    email: 'lena@korvel.example',
    password: 'Lena-2026',
    location: 'ios.permission.LOCATION_WHEN_IN_USE',
  },
};

/** A new customer answers the questions of the onboarding, and places an order. */
export const journey = {
  stored: {},
  async travel(hands) {
    const { platform, press, answer, see, seeNoMore, type, goBack } = hands;
    const { email, password, location } = people[platform];
    await press('departmentShopWomenswearButton');
    await press('notificationYesEnableNotificationsButton');
    await answer('notifications', true);
    await press('locationYesEnableLocationServiceButton');
    await answer(location, true);
    if (platform === 'ios') {
      await press('appTrackingContinueButton');
      await answer('ios.permission.APP_TRACKING_TRANSPARENCY', false);
    }
    await press('onboardingAccountCloseButton');

    await press('productTileImage_2');
    await press('pdpAddToBagButton');
    await see('actionItem');
    // The back key closes the sheet of sizes, but not the product.
    goBack();
    await press('pdpAddToBagButton');
    await press('actionItem');
    await press('pdpShoppingBagLink');
    await press('shoppingBagGoToCheckoutButton');
    await type('loginEmailInputbox', email);
    await type('loginPasswordInputbox', password);
    await seeNoMore('loginPasswordInputbox');
    await press('shoppingBagGoToCheckoutButton');
    await press('checkoutSelectPaymentOption');
    await payments[platform](hands);
    await see('orderConfirmationOrderTotal');
  },
};
