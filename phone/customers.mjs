// What several journeys need.

/** What the phone of a customer who has used the app before has stored. */
export const returning = {
  splashVideoViewed: 'true',
  preferredGender: '"women"',
  country: '"ca"',
};
export const mina = 'mina@korvel.example';
export const history = 'https://www.korvel.example/en-ca/account/order-history';

/** What customers read if a payment may have gone through. */
export const pending =
  'This transaction is already in progress. Check your order history in a few minutes before trying again.';

/** From the product on the screen to the checkout. */
export async function goAndPay(press) {
  await press('pdpAddToBagButton');
  await press('actionItem');
  await press('pdpShoppingBagLink');
  await press('shoppingBagGoToCheckoutButton');
}

export async function goAndPayFor(product, press) {
  await press(product);
  await goAndPay(press);
}
