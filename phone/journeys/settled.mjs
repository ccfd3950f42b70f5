import { goAndPayFor, mina, returning } from '../customers.mjs';

/** Goes offline, edits addresses and cards, then places an order and cancels it. */
export const journey = {
  stored: returning,
  customer: mina,
  async travel(hands) {
    const { press, see, seeNoMore, type, read } = hands;
    const { answerNext, seeReported, connect, changeNetwork, postFromPage, endPage } = hands;
    await see('productTileImage_2');
    connect(false);
    await see('No Internet connection.');
    connect(true);
    await seeNoMore('No Internet connection.');
    await changeNetwork();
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
    // The card fields fail to load. The next ones are lost with their page.
    await postFromPage('onJavascriptError');
    await press('loadFailureRetry');
    await postFromPage('onLoadCompleted');
    await endPage();
    await press('loadFailureRetry');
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
};
