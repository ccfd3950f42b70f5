import { history, mina, returning } from '../customers.mjs';

/** Logs out. The next customer on this phone finds an empty bag. */
export const journey = {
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
    await followLink(history);
    await press('homeProfileButton');
    await press('profileLogoutButton');
    await press('profileLoginButton');
    await type('loginEmailInputbox', 'theo@korvel.example');
    await type('loginPasswordInputbox', 'Theo-2026');
    await see('profileLogoutButton');
    await see('Bag 00');
  },
};
