import { history, mina, returning } from '../customers.mjs';

/** Opens a link, changes an order, and returns another one. */
export const journey = {
  stored: returning,
  customer: mina,
  link: history,
  async travel(hands) {
    const { press, see, focus, seeAboveKeyboard, type, followLink, speak } = hands;
    const { expectAnnouncement, seeOpened, uninstall } = hands;
    await press('orderTile-#K700002');
    await press('orderDetailsEditButton');
    await press('editOrderSelectOption4');
    await focus('reasonExplanation4');
    await seeAboveKeyboard('reasonExplanation4');
    await type('reasonExplanation4', 'By Friday, please');
    await press('editOrderSubmitButton');
    // The title of the next screen must not cut off this announcement.
    await expectAnnouncement('Order changes have been submitted.');

    await followLink(history);
    await press('orderTile-#K700010');
    await press('orderDetailsReturnButton');
    await press('returnProductTile-262037F10179503');
    await press('SelectItemsToReturnProceedToReturn');
    await press('reasonOverlayContainer');
    await press('Wrong item sent');
    await press('care@korvel.example');
    await seeOpened('mailto:care@korvel.example');
    uninstall('mailto');
    await press('care@korvel.example');
    await see('care@korvel.example: Something went wrong. Try again.');
    await press('reasonOverlayContainer');
    await press('Did not like the item');
    await press('returnSectionItemContainer');
    await press('selectAddressItem');
    await press('ReturnRequestFooterAcknowledgeReturnPolicy');
    await press('ReturnRequestFooterSubmitButton');
    await see('orderConfirmationOrderNumberValue');

    await speak('fr');
    await see('Numéro de retour');
  },
};
