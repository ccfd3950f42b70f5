/** What customers do on a phone that holds these values. */
export const journeys = {
  returning: {
    stored: { splashVideoViewed: 'true', preferredGender: '"women"', country: '"ca"' },
    async travel({ see, press }) {
      await press('productTileImage_2');
      await see('pdpAddToBagButton');
    },
  },
  new: {
    stored: {},
    async travel({ platform, press, see, seeNoMore, type }) {
      await press('departmentShopWomenswearButton');
      await press('notificationYesEnableNotificationsButton');
      await press('locationYesEnableLocationServiceButton');
      if (platform === 'ios') await press('appTrackingContinueButton');
      await press('onboardingAccountCloseButton');

      await press('productTileImage_2');
      await press('pdpAddToBagButton');
      await press('actionItem');
      await press('pdpShoppingBagLink');
      await press('shoppingBagGoToCheckoutButton');
      await type('loginEmailInputbox', 'mina@korvel.example');
      await type('loginPasswordInputbox', 'Mina-2026');
      await seeNoMore('loginPasswordInputbox');
      await press('shoppingBagGoToCheckoutButton');
      await press('checkoutSelectPaymentOption');
      await press('paymentKlarna');
      await press('checkoutPlaceOrderButton');
      await see('orderConfirmationOrderTotal');
    },
  },
};
