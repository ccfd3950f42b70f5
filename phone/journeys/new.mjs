import { mina } from '../customers.mjs';

const location = {
  android: 'android.permission.ACCESS_COARSE_LOCATION',
  ios: 'ios.permission.LOCATION_WHEN_IN_USE',
};

/**
 * A new customer answers the questions of the onboarding, and pays with PayPal at the second try. Meanwhile, the phone
 * leaves the Wi-Fi, and the app's connection dies.
 */
export const journey = {
  stored: {},
  async travel(hands) {
    const { platform, press, answer, see, seeNoMore, type, goBack, beBusy, followInPage } = hands;
    const { leaveWifi, expectOrders } = hands;
    await press('departmentShopWomenswearButton');
    await press('notificationYesEnableNotificationsButton');
    await answer('notifications', true);
    await press('locationYesEnableLocationServiceButton');
    await answer(location[platform], true);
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
    await type('loginEmailInputbox', mina);
    await type('loginPasswordInputbox', 'Mina-2026');
    await seeNoMore('loginPasswordInputbox');
    await press('shoppingBagGoToCheckoutButton');
    await press('checkoutSelectPaymentOption');
    await press('paymentPayPal');
    await press('checkoutPlaceOrderButton');
    await see('webViewBack');
    if (platform === 'android') goBack();
    else await press('webViewBack');
    await press('questionConfirm');
    await press('checkoutPlaceOrderButton');
    await see('webViewBack');
    leaveWifi();
    beBusy();
    await followInPage('Pay now');
    await see('orderConfirmationOrderTotal');
    await expectOrders(1);
  },
};
