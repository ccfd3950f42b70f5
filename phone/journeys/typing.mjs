import { goAndPayFor, history, mina, returning } from '../customers.mjs';

const ids = { first: 'shippingAddressFirstNameInputBox', last: 'shippingAddressLastNameInputBox' };

/** Types a new address, and selects a country in the profile, while the keyboard covers half of the screen. */
export const journey = {
  stored: returning,
  customer: mina,
  async travel({ press, type, focus, see, seeAboveKeyboard, followLink }) {
    await goAndPayFor('productTileImage_2', press);
    await press('checkoutAddShippingAddressOption');
    await press('addNewAddressButton');
    await type(ids.first, 'Mina');
    // The keyboard's "next" key leads to the last name.
    await seeAboveKeyboard(ids.last);
    await focus('shippingCityInputBox');
    await seeAboveKeyboard('shippingCityInputBox');
    await type('shippingCityInputBox', 'Montreal');
    await seeAboveKeyboard('shippingZipcodeInputBox');
    await type('shippingZipcodeInputBox', 'H2Y 1C6');
    await seeAboveKeyboard('shippingPhoneInputBox');
    await press('Street Address, Enter street address');
    await seeAboveKeyboard('addressPredictionTextInput');
    await followLink(history);
    await press('homeProfileButton');
    await press('profileCountryRegionOption');
    await seeAboveKeyboard('Country/Region ');
    await press('France');
    await see('Country/Region — France');
  },
};
