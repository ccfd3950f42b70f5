/*
 * Takes the checkout from the bag to the confirmation, and disturbs it on the way with refused
 * codes, lost answers, ended sessions and a missing connection. Each test begins with
 * `goToCheckout`, which leaves the checkout open with a saved card whose code hasn't been entered.
 * `verifyCard` must therefore come before a `pay` that is meant to place an order. Many tests keep
 * the text of the total and compare it later, to show that a failure changed no price. How many
 * orders were really placed is read from the server through `korvel`.
 */
import { expect, type APIRequestContext, type Page } from '@playwright/test';

import { listSellableSkus } from '../local/data/sellableSkus';
import type { Switches } from '../src/platform/switches.web';
import { verifyCard } from './cardFields';
import {
  storedLoginOfMina,
  expectBelow,
  expectScreen,
  fillBag,
  logInFromResetLink,
  mina,
  openBag,
  openCheckout,
  pay,
  returningCustomer,
  start,
  test,
} from './fixtures';

const skus = listSellableSkus().slice(0, 3);

/**
 * Builds the test id from a prefix and a name: "OrderTotalText" gives "checkoutOrderTotalText".
 */
const part = (page: Page, name: string) => page.getByTestId(`checkout${name}`);
const total = (page: Page) => part(page, 'OrderTotalText');
const confirmation = (page: Page, name: string) => page.getByTestId(`orderConfirmation${name}`);
/**
 * Looks among alerts only, so the same text elsewhere on the screen doesn't count. The offline
 * test needs this to tell a toast from the message that replaces the prices.
 */
const toast = (page: Page, text: string) => page.getByRole('alert').filter({ hasText: text });
const heldOrders = async (page: Page) => {
  const held = await page.evaluate((email) => korvel?.server.customer(email), mina.email);
  return (held as { orders: { skus: string[] }[] }).orders;
};

/** Opens the checkout from the bag, and waits for its prices. */
async function goToCheckout(page: Page, request: APIRequestContext, flags: Switches['flags'] = {}) {
  const cartToken = await fillBag(request, skus);
  // With credit as the last used method, the checkout opens with a saved card selected, and
  // `verifyCard` can enter its code without a visit to the list of payment methods.
  const stored = {
    ...returningCustomer,
    ...storedLoginOfMina(),
    country: 'ca',
    cartToken,
    lastUsedPaymentMethod: 'credit',
  };
  await start(page, { stored, switches: { flags } });
  await openBag(page);
  await openCheckout(page);
}

// Runs the same steps with the flag off and on. `place` also keeps the two titles different, which
// Playwright requires within a file.
for (const isMobileRootCheckoutNavigatorEnabled of [false, true]) {
  const place = isMobileRootCheckoutNavigatorEnabled ? 'over the bag' : 'inside the bag';
  test(`two quick presses place one order at the visible price, in a checkout ${place}`, async ({
    page,
    request,
  }) => {
    await goToCheckout(page, request, { isMobileRootCheckoutNavigatorEnabled });
    // The code is still missing, so this press must point to it and place nothing. The single
    // order counted at the end includes this press.
    await pay(page);
    await expect(page.getByText('Verify CVV and billing address')).toBeInViewport();
    await verifyCard(page);

    await part(page, 'DeliveryOption').click();
    await page.getByRole('radio').nth(1).click();
    const delivery = part(page, 'DeliveryText');
    // The second delivery option costs something. Waiting for its amount matters because the total
    // is read just once below, and could otherwise still be the old one.
    await expect(part(page, 'ShippingAmountText')).not.toHaveText('$0');
    await expect(delivery).toBeVisible();
    const seen = (await total(page).textContent()) ?? '';

    await part(page, 'PlaceOrderButton').dblclick();
    await expect(confirmation(page, 'OrderTotal')).toHaveText(seen);
    await expect(confirmation(page, 'ShippingNameValue')).toHaveText('Mina Okafor');
    const orders = await heldOrders(page);
    expect(orders).toHaveLength(1);
    expect(orders[0]).toMatchObject({ skus });

    // Back must not lead to the checkout of the order that was just paid.
    await page.goBack();
    // The order has emptied the bag, and back leads to the home screen.
    await expect(page.getByTestId('homeBagButton')).toHaveAccessibleName('Bag 00');
  });
}

// Each entry has the name for the title, the test id that proves the screen is open, and the steps
// to open it. `as const` keeps the entries as tuples, so that `open` has the type of a function
// and `shown` that of a string.
for (const [screen, shown, open] of [
  [
    'a confirmation',
    'orderConfirmationShippingNameValue',
    async (page: Page) => {
      await verifyCard(page);
      await pay(page);
    },
  ],
  [
    'a new address',
    'shippingAddressFirstNameInputBox',
    async (page: Page) => {
      await part(page, 'AddShippingAddressOption').click();
      await page.getByRole('button', { name: 'Add new address' }).click();
    },
  ],
  [
    'a new card',
    'paymentCardHolderNameInputBox',
    async (page: Page) => {
      await part(page, 'SelectPaymentOption').click();
      await page.getByTestId('paymentCreditCard').click();
    },
  ],
] as const) {
  test(`${screen} closes if another customer logs in over it`, async ({ page, request }) => {
    await goToCheckout(page, request);
    await open(page);
    // The screen must be seen first, or the count of zero after the login would also pass for a
    // screen that never opened.
    await expect(page.getByTestId(shown)).toBeVisible();
    await logInFromResetLink(page);
    await expect(page.getByTestId(shown)).toHaveCount(0);
  });
}

test('a refused promo code can be corrected, and a valid one lowers the price', async ({
  page,
  request,
}) => {
  await goToCheckout(page, request);
  const before = (await total(page).textContent()) ?? '';
  const subtotal = (await part(page, 'SubTotalText').textContent()) ?? '';
  await part(page, 'PromoCodeOption').click();
  const field = page.getByLabel('PROMO CODE');
  await field.fill('nothing');
  await page.getByRole('button', { name: 'ADD', exact: true }).click();
  await expect(page.getByText("The promo code 'nothing' is invalid")).toBeVisible();

  await field.fill('welcome10');
  await field.press('Enter');
  // The code was typed in lower case, and is shown in upper case once it is applied.
  await expect(part(page, 'PromoCodeText')).toHaveText('WELCOME10');
  await expect(total(page)).not.toHaveText(before);
  await expect(part(page, 'SubTotalText')).not.toHaveText(subtotal);
  await expect(page.getByText('10% OFF').first()).toBeVisible();

  await part(page, 'PromoCodeOption').click();
  await page.getByRole('button', { name: 'REMOVE' }).click();
  // The field can be edited again when the removal is finished. Cancel then closes the form
  // without adding another code.
  await expect(field).toBeEditable();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(total(page)).toHaveText(before);
});

test('a promo code is not applied if its answer is lost, if the draft is locked, or if the customer leaves before', async ({
  page,
  request,
}) => {
  await goToCheckout(page, request);
  const before = (await total(page).textContent()) ?? '';
  const enterCode = async () => {
    await part(page, 'PromoCodeOption').click();
    await page.getByLabel('PROMO CODE').fill('welcome10');
    await page.getByRole('button', { name: 'ADD', exact: true }).click();
  };
  // The server carries out the update, but its answer is lost. The last test uses the same two
  // settings, and there the order exists although the app got no answer.
  await page.evaluate(() =>
    korvel?.server.answerNext({ operation: 'UpdateOrder', done: true, noAnswer: true }),
  );
  await enterCode();
  await expect(page.getByText('No Internet connection.')).toBeVisible();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(total(page)).toHaveText(before);

  const userMessage = 'Your payment is being processed';
  // The visible text comes from `userMessage`, as `message` is empty.
  const refusal = { message: '', errorType: 'CannotLockResource', errorInfo: { userMessage } };
  await page.evaluate(async (locked) => {
    await korvel?.server.answerNext({ operation: 'UpdateOrder', refusal: locked });
    // The draft itself is refused three times as well, so the old total has to stay even if the
    // app fetches the draft again.
    await korvel?.server.answerNext({ operation: 'DraftOrder', refusal: locked, times: 3 });
  }, refusal);
  await enterCode();
  await expect(page.getByText(userMessage)).toBeVisible();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(total(page)).toHaveText(before);

  // Holds the answer back until `release`, which gives the customer time to leave while the code
  // is being applied.
  await page.evaluate(() =>
    korvel?.server.answerNext({ operation: 'UpdateOrder', held: 'answer' }),
  );
  await enterCode();
  await expect(page.getByText('Applying')).toBeVisible();
  await page.goBack();
  // The answer arrives after the form was left. The code must not appear then, and the order below
  // has to cost the same as before.
  await page.evaluate(() => korvel?.server.release());
  await expect(part(page, 'PromoCodeOption')).toContainText('No code applied');
  await verifyCard(page);
  await pay(page);
  await expect(confirmation(page, 'OrderTotal')).toHaveText(before);
});

test('if the session ends while a promo code is sent, the bag opens and asks for the login', async ({
  page,
  request,
}) => {
  await goToCheckout(page, request);
  // The app isn't told that the session has ended. It finds out when it sends the code.
  await page.evaluate(() => korvel?.server.endSessions());
  await part(page, 'PromoCodeOption').click();
  await page.getByLabel('PROMO CODE').fill('welcome10');
  await page.getByRole('button', { name: 'ADD', exact: true }).click();
  await expect(page.getByRole('button', { name: 'Login' })).toBeInViewport();
  await expect(toast(page, 'Your session has expired.')).toBeInViewport();
  await expectScreen(page, 'Bag');
});

test('a web page over the checkout stays open when the session ends, and then leads back to the bag', async ({
  page,
  request,
}) => {
  await goToCheckout(page, request);
  await page.getByRole('link', { name: 'Privacy Policy' }).click();
  const address = page.frameLocator('iframe').locator('base');
  // Proves that the web page has loaded, by the address in its `base` element, before the session
  // ends.
  await expect(address).toHaveAttribute('href', /en-ca\/privacy-policy/);
  await page.evaluate(async () => {
    await korvel?.server.endSessions();
    // New flags make the app fetch its content again.
    korvel?.flag('isTwoColumnEnabled', true);
  });
  // The toast shows that the app has noticed the end of the session. Only after that does it mean
  // something that the web page is still open.
  await expect(toast(page, 'Your session has expired.')).toBeVisible();
  await expectScreen(page, 'Web View');
  await page.goBack();
  await expectScreen(page, 'Bag');
});

test('a new address is never shown with the prices of another address', async ({
  page,
  request,
}) => {
  await goToCheckout(page, request);
  const before = (await total(page).textContent()) ?? '';
  // The connection goes before the address changes, so no prices for New York can arrive.
  await page.evaluate(() => korvel?.offline());
  await part(page, 'AddShippingAddressOption').click();
  await page.getByRole('radio', { name: /New York/ }).click();
  await expect(page.getByTestId('loadFailure')).toContainText('No Internet connection.');
  // The message replaces the prices. A toast must not repeat it.
  await expect(toast(page, 'No Internet connection.')).toBeHidden();
  await expect(part(page, 'AddShippingAddressOption')).toContainText('New York');
  await expect(total(page)).toBeHidden();
  await expect(part(page, 'PlaceOrderButton')).toBeDisabled();

  // The app retries by itself.
  await page.evaluate(() => korvel?.offline(false));
  // Prices in the currency of the new address show that they were fetched again, without a press
  // on retry.
  await expect(part(page, 'OrderTotalLabel')).toContainText('USD');
  await expect(total(page)).not.toHaveText(before);

  await page.getByRole('button', { name: 'Dismiss' }).click();
  // This time the prices on the screen belong to the chosen address. They may stay when the
  // refresh fails, and a toast reports the failure instead.
  await page.evaluate(() => {
    korvel?.leaveApp();
    korvel?.offline();
  });
  await page.evaluate(() => korvel?.returnToApp());
  await expect(toast(page, 'No Internet connection.')).toBeVisible();
  await expect(total(page)).toBeVisible();
});

test('the notice about a new price covers neither the address nor a missing field', async ({
  page,
  request,
}) => {
  // A small screen leaves little room, so a badly placed notice would cover something.
  await page.setViewportSize({ width: 320, height: 568 });
  await goToCheckout(page, request);
  const address = part(page, 'AddShippingAddressOption');
  await address.tap();
  await page.getByRole('radio', { name: /New York/ }).tap();
  const notice = toast(page, 'Your order total has changed');
  await expectBelow(notice, address);

  await pay(page);
  await expect(page.getByText('Verify CVV and billing address')).toBeInViewport();
  // The notice has to give way when the press brings the missing field into view.
  await expect(notice).toBeHidden();

  const code = part(page, 'ReverifyCVVOption');
  await expect(code).toHaveAttribute('aria-invalid', 'true');
  await part(page, 'BackButton').click();
  await openCheckout(page);
  // The mark belongs to the failed press, and must be gone when the checkout is opened again.
  await expect(code).not.toHaveAttribute('aria-invalid', 'true');
});

test('the next press removes an error message, and a quick third tap does nothing on the confirmation', async ({
  page,
  request,
}) => {
  await goToCheckout(page, request);
  await verifyCard(page);
  const refusal = { message: 'No', errorType: 'PaymentDeclined' };
  await page.evaluate(
    (no) => korvel?.server.answerNext({ operation: 'PlaceOrderCredit', refusal: no }),
    refusal,
  );
  await pay(page);
  const refused = toast(page, 'Something went wrong. Try again.');
  await expect(refused).toBeVisible();

  const button = part(page, 'PlaceOrderButton');
  await expect(button).toBeEnabled();
  // Keeps the centre of the button as a fixed point: a button at x 20 with a width of 280 gives
  // 160. The point stays usable when another screen has replaced the button.
  const { x = 0, y = 0, width = 0, height = 0 } = (await button.boundingBox()) ?? {};
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2);
  // Taps from within the page: Playwright could be too slow for the first frame of the confirmation.
  await page.evaluate(
    async ([left, top]) => {
      const press = () => {
        // `detail` is the number of clicks. An event made by a script has 0 there, like a click
        // from the keyboard, so 1 makes it look like a tap.
        const place = { clientX: left, clientY: top, detail: 1 };
        const click = new MouseEvent('click', { ...place, bubbles: true, cancelable: true });
        // Finds whatever is at the point at that moment. The third press thus hits the
        // confirmation and not the old button.
        document.elementFromPoint(left, top)?.dispatchEvent(click);
      };
      press();
      press();
      // Checks once per frame, so that the last press comes as soon as the confirmation exists.
      while (!document.querySelector('[data-testid=orderConfirmationOrderTotal]')) {
        await new Promise(requestAnimationFrame);
      }
      press();
    },
    [x + width / 2, y + height / 2] as const,
  );
  await expect(confirmation(page, 'OrderTotal')).toBeInViewport();
  await expect(refused).toBeHidden();
  // If the last tap has opened a screen by mistake, it needs time to appear.
  await page.waitForTimeout(1000);
  await expectScreen(page, 'DraftOrderConfirmation');
  // The refused attempt and the two quick presses together leave one order.
  expect(await heldOrders(page)).toHaveLength(1);

  // Later taps on the confirmation aren't ignored.
  await tap();
  // The same point does open something now, so the earlier third press was ignored and didn't just
  // hit an empty place.
  await expectScreen(page, 'Web View');
});

test('if the prices fail to load, the checkout shows no total', async ({ page, request }) => {
  await goToCheckout(page, request);
  const before = (await total(page).textContent()) ?? '';
  await part(page, 'BackButton').click();
  // Fails one request for the prices, so that the press on retry gets them.
  await page.evaluate(() => korvel?.server.answerNext({ operation: 'DraftOrder', status: 504 }));
  await page.getByTestId('shoppingBagGoToCheckoutButton').click();
  await expect(page.getByTestId('loadFailure')).toBeVisible();
  // The total was visible before the checkout was left, and that old value must not come back with
  // the error.
  await expect(total(page)).toBeHidden();
  await page.getByTestId('loadFailureRetry').click();
  await expect(total(page)).toHaveText(before);
});

test('an order without an answer leads back to the bag, and is placed only once', async ({
  page,
  request,
}) => {
  await goToCheckout(page, request);
  await verifyCard(page);
  // The order is placed, but the app doesn't learn of it. Leading back to the bag keeps the
  // customer from pressing the same button again.
  await page.evaluate(() =>
    korvel?.server.answerNext({ operation: 'PlaceOrderCredit', done: true, noAnswer: true }),
  );
  await pay(page);
  await expect(toast(page, 'This transaction is already in progress.')).toBeVisible();
  await expect(page.getByTestId('shoppingBagHeading')).toBeVisible();
  expect(await heldOrders(page)).toHaveLength(1);
});
