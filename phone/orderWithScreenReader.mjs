const coat = 'Beige Cotton Trench Coat';

/**
 * What is pressed by who can't see the screen, what the phone says then by itself, and what can be found next:
 * role, name and, after a colon, value. What a minus stands before has to be out of reach. Last, the request that
 * has no answer before all of this is so.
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

/** Orders by what the screen reader finds and says, and by nothing else. */
export async function orderWithScreenReader({
  findAccessible,
  pressAccessible,
  expectAnnouncement,
  hold,
  release,
}) {
  for (const [pressed, said, next, request] of steps) {
    if (request) await hold(request);
    if (pressed) await pressAccessible(pressed);
    if (said) await expectAnnouncement(said);
    await findAccessible(next.replace(/^-/, ''), !next.startsWith('-'));
    if (request) await release();
  }
}
