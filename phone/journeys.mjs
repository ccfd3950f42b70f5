import { orderWithScreenReader } from './orderWithScreenReader.mjs';

const returning = { splashVideoViewed: 'true', preferredGender: '"women"', country: '"ca"' };
const mina = 'mina@korvel.example';
const history = 'https://www.korvel.example/en-ca/account/order-history';

/** How the customer of each phone pays. */
const payments = {
  async android({ press, goBack, followInPage, see }) {
    await press('paymentPayPal');
    await press('checkoutPlaceOrderButton');
    await see('webViewBack');
    goBack();
    await press('questionConfirm');
    await press('checkoutPlaceOrderButton');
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

async function goAndPayFor(product, press) {
  await press(product);
  await press('pdpAddToBagButton');
  await press('actionItem');
  await press('pdpShoppingBagLink');
  await press('shoppingBagGoToCheckoutButton');
}

/** What customers do. `stored` is what the phone has stored before the start. */
export const journeys = {
  /** A new customer answers the questions of the onboarding, and places an order. */
  new: {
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
  },
  /** Places an order using only the screen reader. */
  blind: { stored: returning, customer: mina, travel: orderWithScreenReader },
  /** Opens a notification, scrolls through a listing, and orders a product from further down. */
  notified: {
    stored: returning,
    customer: mina,
    notification: { uri: 'https://www.korvel.example/en-ca/women/products', source: 'Braze' },
    hasApplePay: true,
    async travel({ platform, press, answerNext, see, scrollTo, tapNotification }) {
      await scrollTo('productTileImage_108');
      await goAndPayFor('productTileImage_108', press);
      if (platform === 'ios') {
        // Apple Pay is selected already.
        await press('checkoutPlaceOrderButton');
        await see('orderConfirmationOrderTotal');
      } else {
        await press('checkoutSelectPaymentOption');
        await press('paymentKlarna');
        await answerNext({ operation: 'PlaceOrderKlarna', done: true, noAnswer: true });
        await press('checkoutPlaceOrderButton');
        await see(
          'This transaction is already in progress. Check your order history in a few minutes before trying again.',
        );
      }
      tapNotification(history);
      await see('orderTile-#K700010');
    },
  },
  /** Opens a link, changes an order, and returns another one. */
  returning: {
    stored: returning,
    customer: mina,
    link: history,
    async travel({ press, see, expectAnnouncement, seeOpened, type, followLink, speak }) {
      await press('orderTile-#K700002');
      await press('orderDetailsEditButton');
      await press('editOrderSelectOption4');
      await type('reasonExplanation4', 'By Friday, please');
      await press('editOrderSubmitButton');
      // The title of the next screen must not cut off this announcement.
      await expectAnnouncement('Order changes have been submitted.');

      followLink(history);
      await press('orderTile-#K700010');
      await press('orderDetailsReturnButton');
      await press('returnProductTile-262037F10179503');
      await press('SelectItemsToReturnProceedToReturn');
      await press('reasonOverlayContainer');
      await press('Wrong item sent');
      await press('care@korvel.example');
      await seeOpened('mailto:care@korvel.example');
      await press('reasonOverlayContainer');
      await press('Did not like the item');
      await press('returnSectionItemContainer');
      await press('selectAddressItem');
      await press('ReturnRequestFooterAcknowledgeReturnPolicy');
      await press('ReturnRequestFooterSubmitButton');
      await see('orderConfirmationOrderNumberValue');

      speak('fr');
      await see('Numéro de retour');
    },
  },
  /** Goes offline, edits addresses and cards, then places an order and cancels it. */
  settled: {
    stored: returning,
    customer: mina,
    async travel(hands) {
      const { press, see, seeNoMore, type, read, answerNext, seeReported, connect, postFromPage } =
        hands;
      await see('productTileImage_2');
      connect(false);
      await see('No Internet connection.');
      connect(true);
      await seeNoMore('No Internet connection.');

      await goAndPayFor('productTileImage_2', press);
      await press('checkoutAddShippingAddressOption');
      await press('selectAddressEditButton');
      await type('shippingPhoneInputBox', '514 555 0199');
      await press('Save address');
      // The shop's error quotes the customer's name and address.
      const message = 'Mina Okafor still expects a parcel at 410 Rue des Tisserands';
      await answerNext({ operation: 'deleteAddress', refusal: { message, errorType: 'No' } });
      await press('selectAddressDeleteButton');
      await press('selectAddressDeleteButton');
      await press('selectAddressSetAsDefaultButton');
      await seeReported('selectAddressEditButton');

      await press('checkoutSelectPaymentOption');
      await press('onDeleteSavedPaymentMethod');
      await press('onConfirmDeleteSavedPaymentMethod');
      await press('onSelectSavedPaymentMethod');
      await press('checkoutReverifyCVVOption');
      await postFromPage('onLoadCompleted');
      await postFromPage('onCVVDigitsSuccess', { hpciCVVDigitsValue: '3' });
      const code = { hpciCVVLengthValue: '3', hpciCVVValidValue: 'Y' };
      await postFromPage('onCVVPreliminarySuccess', code);
      await postFromPage('onSuccess', { hpciMappedCVVValue: '901' });
      await press('Confirm');
      await press('checkoutPlaceOrderButton');

      const number = await read('orderConfirmationOrderNumberValue');
      await press('orderConfirmationTopRightDoneButton');
      await press('homeProfileButton');
      await press(`orderTile-#K${number}`);
      await press('orderDetailsCancelButton');
      await press('cancelOrderSelectOption751');
      await answerNext({ operation: 'CancelOrderById', done: true, noAnswer: true });
      await press('cancelOrderSubmitButton');
      await see('Order has been cancelled.');
    },
  },
  /** Logs out. The next customer on this phone finds an empty bag. */
  shared: {
    stored: returning,
    customer: mina,
    async travel({ press, see, type, hold, release, followLink }) {
      await press('homeShopButton');
      await press('plpEverythingelseButton');
      await see('productGridItem_0');
      // Presses the button before the product has loaded. The product has only one size, so the app doesn't
      // ask for one.
      await hold('getProduct');
      await press('productGridItem_0');
      await press('pdpAddToBagButton');
      // Waits for the press to end before the product loads.
      await see('pdpAddToBagButton');
      await release();
      await see('Bag 01');
      followLink(history);
      await press('homeProfileButton');
      await press('profileLogoutButton');
      await press('profileLoginButton');
      await type('loginEmailInputbox', 'theo@korvel.example');
      await type('loginPasswordInputbox', 'Theo-2026');
      await see('profileLogoutButton');
      await see('Bag 00');
    },
  },
};
