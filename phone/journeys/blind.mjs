import { mina, returning } from '../customers.mjs';

const coat = 'Beige Cotton Trench Coat';

/**
 * Each step lists the element to press, the announcement to expect, and the element to find afterwards. Some
 * steps also name a request: the local shop holds back its answer until the end of the step. Elements are
 * written as "role name: value". A minus means that the screen reader must not find the element.
 */
const steps = [
  [`button ${coat}, $1425`, coat, `adjustable ${coat}: 1 / 5`],
  ['button Back', `${coat}, $1425`, `button ${coat}, $1425`],
  [`button ${coat}, $1425`, coat, `adjustable ${coat}: 1 / 5`],
  ['button ITEM INFO', undefined, `-adjustable ${coat}: 1 / 5`],
  ['button Close', undefined, `adjustable ${coat}: 1 / 5`],
  ['button Add to Bag', 'Select a size', 'link Size guide'],
  [undefined, undefined, `-adjustable ${coat}: 1 / 5`],
  ['button US 0 — 2 ITEMS LEFT', 'Size US 0 has been added to Bag.', 'button Bag 01'],
  ['button Bag 01', 'Shopping Bag', `link Odalys Brandt ${coat}, $1425: Size US 0, 2 Items Left`],
  ['button GO TO CHECKOUT', 'Checkout', 'button Payment, Select payment method'],
  ['button PLACE ORDER', 'Payment, Required field.', 'button Payment, Select payment method'],
  ['button Payment, Select payment method', 'Select Payment Method', 'button PayPal'],
  ['button Klarna', 'Payment, Klarna', 'button Payment, Klarna'],
  ['button Pay with Klarna', 'Loading', '-button Pay with Klarna', 'PlaceOrderKlarna'],
  [undefined, 'Thank you for shopping.', `img ${coat}, $1425: Odalys Brandt, Size US 0`],
];

async function travel({ findAccessible, pressAccessible, expectAnnouncement, hold, release }) {
  for (const [pressed, said, next, request] of steps) {
    if (request) await hold(request);
    if (pressed) await pressAccessible(pressed);
    if (said) await expectAnnouncement(said);
    await findAccessible(next.replace(/^-/, ''), !next.startsWith('-'));
    if (request) await release();
  }
}

/** Places an order using only what the screen reader can find and announce. */
export const journey = { stored: returning, customer: mina, travel };
