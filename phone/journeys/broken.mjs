import { mina, returning } from '../customers.mjs';

/** Loses the connection in the middle of an answer. The app says so, and repeats the request. */
export const journey = {
  stored: returning,
  customer: mina,
  async travel({ press, see, breakNext }) {
    await see('productTileImage_2');
    breakNext({ operation: 'GetOrders', at: 'middle' });
    await press('homeProfileButton');
    await see('RETRY');
    await see('orderTile-#K700002');
  },
};
