/*
 * Checks that the bag stays correct when customers tap twice, change country or account, lose the
 * connection or leave the screen too early. The tests fill a bag on the server, start the app with
 * its token, and prepare failures through `korvel.server`. They compare what the app shows, such
 * as rows, totals and messages, with what the server holds or has received, because a doubled
 * request may leave no trace on the screen. The products come from the same data modules as the
 * local shop.
 */
import { expect, type Locator, type Page } from '@playwright/test';

import { createShop } from '../local/data/createShop';
import { listSellableSkus } from '../local/data/sellableSkus';
import {
  storedLoginOfMina,
  expectScreen,
  fillBag,
  openDeepLink,
  mina,
  openBag,
  pay,
  returningCustomer,
  start,
  test,
} from './fixtures';

const bagLink = 'https://www.korvel.example/en-ca/shopping-bag';

/**
 * The counts of 4 and the name `Bag 04` in the tests below follow from this number.
 */
const skus = listSellableSkus().slice(0, 4);

/**
 * Finds one element for each item, because the test ids share this beginning and differ after it.
 */
const rows = (page: Page) => page.getByTestId(/^shoppingBagGoToDetails_/);
const button = (page: Page, name: string) => page.getByTestId(`shoppingBag${name}`);
const toast = (page: Page, text: string) => page.getByRole('alert').filter({ hasText: text });

/** Taps twice at one place, before the bag can react to the first tap. */
async function tapTwice(page: Page, target: Locator) {
  // With `trial`, Playwright doesn't click. It only waits until the target stops moving.
  await target.click({ trial: true });
  // The position is taken once, after the target has come to rest. Both taps go to this point,
  // even if the first one moves something else there.
  const box = await target.boundingBox();
  if (!box) throw new Error('There is nothing to tap');
  const middle = [box.x + box.width / 2, box.y + box.height / 2] as const;
  // Sends both taps at once. One after the other, they could be too far apart on a busy machine.
  await Promise.all([page.touchscreen.tap(...middle), page.touchscreen.tap(...middle)]);
}

test('the bag keeps its items after an offline start, a new country and a login', async ({
  page,
  request,
}) => {
  const cartToken = await fillBag(request, skus);
  const stored = { ...returningCustomer, country: 'ca', cartToken };
  await start(page, { stored, switches: { offline: true } });
  await openDeepLink(page, bagLink);
  await expect(page.getByTestId('loadFailure')).toBeVisible();
  // A bag that couldn't be loaded must not look like an empty one.
  await expect(page.getByText('Your shopping bag is empty.')).toBeHidden();
  await page.evaluate(() => korvel?.offline(false));
  // The items appear without a press, so the app must load the bag by itself when the connection
  // returns.
  await expect(rows(page)).toHaveCount(4);

  // Writes values into the app's storage and then loads the page anew, because the app has to
  // start with them. The keys need the prefix `keyValueStore/`, and the values are JSON. An empty
  // object restarts the app with what it stored itself.
  const restart = async (values: Record<string, unknown>) => {
    await page.evaluate((changed) => {
      for (const [key, value] of Object.entries(changed)) {
        localStorage.setItem(`keyValueStore/${key}`, JSON.stringify(value));
      }
    }, values);
    await page.goto('/');
    await expect(page.getByTestId('homeBagButton')).toHaveAccessibleName('Bag 04');
    await openDeepLink(page, bagLink);
    await expect(rows(page)).toHaveCount(4);
  };
  await page.goto('/');
  await page.getByTestId('homeProfileButton').click();
  await page.getByTestId('profileCountryRegionOption').click();
  await page.getByRole('button', { name: 'Japan', exact: true }).click();
  await expect(page.getByTestId('profileCountryRegionOption')).toContainText('Japan');
  await restart({});
  // The restart before this changed nothing, so yen can appear only if the app stored the choice
  // of Japan.
  await expect(button(page, 'TotalLabel')).toContainText('JPY');
  await expect(button(page, 'TotalEstimateLabel')).toContainText('JPY');
  // Mina's default address is in Canada.
  await restart(storedLoginOfMina());
  // The address of the account now wins over the country that was chosen in the profile.
  await expect(button(page, 'TotalLabel')).toContainText('CAD');
  await expect(button(page, 'TotalEstimateLabel')).toContainText('CAD');
});

test('quick double taps remove an item once, and restore it once', async ({ page, request }) => {
  const stored = { ...returningCustomer, country: 'ca', cartToken: await fillBag(request, skus) };
  await start(page, { stored });
  await openDeepLink(page, bagLink);
  await expect(rows(page)).toHaveCount(4);
  // Remembered for the comparison after the undo. An item that came back twice, or with another
  // quantity, would change the total.
  const total = await button(page, 'TotalEstimateLabel').textContent();

  await tapTwice(page, button(page, 'ItemRemove').nth(1));
  // The button lies beside the alert and not inside it, so the search goes up to the parent first.
  const undo = toast(page, 'removed').locator('..').getByRole('button');
  await expect(undo).toBeVisible();
  await expect(rows(page)).toHaveCount(3);
  await tapTwice(page, undo);
  await expect(rows(page)).toHaveCount(4);
  await expect(undo).toBeHidden();
  await expect(button(page, 'TotalEstimateLabel')).toHaveText(total ?? '');
  // `flat` removes the outer array again, so `length` counts the requests: `[[one]]` becomes
  // `[one]`, which gives 1. The items from `fillBag` don't count, because the app didn't send
  // them.
  const { length } = [await page.evaluate(() => korvel?.server.requests('addItemsToCart'))].flat();
  expect(length).toBe(1);
});

/** Mina's data in the local shop. */
const held = (page: Page) =>
  page.evaluate((email) => korvel?.server.customer(email), mina.email) as Promise<{
    bag: string[];
    orders: { skus: string[]; shippingAddress: { countryCode: string } }[];
  }>;

/**
 * Lets the tests choose products by their properties, such as stock or excluded countries. This
 * works as long as the running shop offers the same products.
 */
const { products } = createShop();

test("items that can't be sent to the chosen country leave the bag, and the others are ordered", async ({
  page,
  request,
}) => {
  const address = `address1: "12 Harbour Road", city: "London", countryCode: "GB", postCode: "N1 5AA"`;
  const person = `firstName: "Mina", lastName: "Okafor", phone: "5145550142"`;
  const account = storedLoginOfMina();
  // Saves a British address for Mina straight on the server, before the app starts, so that the
  // checkout can offer it. The request carries her token.
  await request.post('/graphql/commerce', {
    headers: { token: account.userToken },
    data: {
      query: `mutation { createAddress(customerId: 1001, addressParam: { ${address}, ${person} }) { id } }`,
    },
  });
  // Takes the first displayed product that can't go to Great Britain, and its first variant in
  // stock, so that the country is the reason for its removal.
  const restricted = products
    .find((one) => one.isDisplayed && one.excludedCountries.includes('gb'))
    ?.variants.find(({ stock }) => stock > 0);
  const rest = skus.slice(0, 2);
  const cartToken = await fillBag(request, [restricted?.sku ?? '', ...rest]);
  const stored = { ...returningCustomer, ...account, country: 'ca', cartToken };
  await start(page, { stored: { ...stored, lastUsedPaymentMethod: 'paypal' } });
  await openBag(page);
  await expect(rows(page)).toHaveCount(3);

  await button(page, 'GoToCheckoutButton').click();
  await page.getByTestId('checkoutAddShippingAddressOption').click();
  await page.getByRole('radio', { name: /Harbour Road/ }).click();
  const message = toast(page, 'removed from your Bag');
  // Choosing the address leads back to the bag, where 2 of the 3 items are left.
  await expect(rows(page)).toHaveCount(2);
  await message.locator('..').getByRole('button').click();
  await expect(message).toBeHidden();

  await button(page, 'GoToCheckoutButton').click();
  // Pounds show that the British address is still selected after the detour through the bag.
  await expect(page.getByTestId('checkoutOrderTotalText')).toContainText('£');
  await pay(page);
  await page.frameLocator('iframe').getByText('Pay now').click();
  await expect(page.getByTestId('orderConfirmationOrderTotal')).toBeVisible();
  // `toMatchObject` ignores further properties of an order, but arrays must agree in length and
  // order. So there is exactly one order, with the two remaining items.
  expect((await held(page)).orders).toMatchObject([
    { skus: rest, shippingAddress: { countryCode: 'GB' } },
  ]);
});

test('a double tap adds an item once, and a press after a lost answer adds no second one', async ({
  page,
}) => {
  // A single variant means that no size has to be chosen before the press. The product can go to
  // every country, and its stock of at least 5 is more than the presses of this test could use up.
  const [scarf] = products.filter(
    ({ isDisplayed, excludedCountries, variants: [only, ...others] }) =>
      isDisplayed &&
      excludedCountries.length === 0 &&
      others.length === 0 &&
      (only?.stock ?? 0) > 4,
  );
  await start(page, { stored: { ...returningCustomer, ...storedLoginOfMina(), country: 'ca' } });
  await openDeepLink(page, `https://www.korvel.example/en-ca/women/product/any/any/${scarf?.id}`);
  // Narrowed to the visible button, because the page may hold a second, hidden product screen with
  // the same test id.
  const add = page.getByTestId('pdpAddToBagButton').and(page.locator(':visible'));
  await expect(add).toBeVisible();

  // Waits between the taps, so that the second one comes after the answer to the first.
  await add.evaluate(async (target: HTMLElement) => {
    target.click();
    await new Promise((resolve) => setTimeout(resolve, 200));
    target.click();
  });
  const added = toast(page, 'Item added to Bag.');
  await expect(added).toBeVisible();
  // The message must be gone before the next presses. Otherwise the last check for it could be met
  // by this first one.
  await expect(added).toBeHidden();
  expect((await held(page)).bag).toHaveLength(1);

  await page.evaluate(async () => {
    // With `done`, the server adds the item although the app gets no answer. The next request for
    // the bag is lost as well, so the app can't learn of the addition at once.
    await korvel?.server.answerNext({ operation: 'addItemsToCart', done: true, noAnswer: true });
    await korvel?.server.answerNext({ operation: 'GetCart', noAnswer: true });
  });
  await add.tap();
  await expect(toast(page, 'No Internet connection.')).toBeVisible();
  // Waits until the bag has been fetched again.
  await expect(page.getByText('Bag 02').locator('visible=true').first()).toBeVisible();
  await add.tap();
  await expect(added).toBeVisible();
  // The first press added one item, and the unanswered one added the second. The third press
  // reports success but adds nothing, or there would be 3.
  expect((await held(page)).bag).toHaveLength(2);
});

const pouch = products.find(({ id }) => id === 100381);
const pouchLink = `https://www.korvel.example/en-ca/women/product/any/any/${pouch?.id}`;
const wishlistLink = 'https://www.korvel.example/en-ca/account/wishlist';
const notAdded = 'Unable to add item to Bag. Please try again.';
const offline = 'No Internet connection.';

// Each row gives the title, the screen, the button, the operation that will fail, the reason in
// the message and the words before the item's name. `as const` keeps the columns' types apart,
// which matters for the one pattern among the test ids.
for (const [change, link, pressed, operation, reason, action] of [
  ['an addition', pouchLink, 'pdpAddToBagButton', 'addItemsToCart', notAdded, ''],
  ['a wish', pouchLink, 'pdpAddToWishlistButton', 'AddToWishlist', offline, 'Add to Wishlist, '],
  ['a removal', bagLink, 'shoppingBagItemRemove', 'deleteItemsFromCart', offline, 'Remove, '],
  [
    'a move to the wishlist',
    bagLink,
    'shoppingBagItemMoveToWishlist',
    'moveItemsFromCartToWishList',
    offline,
    'Move To Wishlist, ',
  ],
  [
    'a move to the bag',
    wishlistLink,
    /wishlistMoveToBagBannerText/,
    'moveItemsFromWishListToCart',
    notAdded,
    '',
  ],
] as const) {
  test(`${change} that fails late shows a message with the item's name, but only to the same customer`, async ({
    page,
    request,
  }) => {
    const cartToken = await fillBag(request, [pouch?.variants[0]?.sku ?? '']);
    const stored = { ...returningCustomer, ...storedLoginOfMina(), country: 'ca', cartToken };
    await start(page, { stored });
    await expect(page.getByTestId('homeBagButton')).toHaveAccessibleName('Bag 01');
    /** Presses the button, and leaves the screen before the request fails. */
    const pressAndLeave = async () => {
      await openDeepLink(page, link);
      // The request is held until `release`, and then ends without an answer. This gives the test
      // time to leave the screen in between.
      await page.evaluate(
        (held) => korvel?.server.answerNext({ operation: held, held: 'request', noAnswer: true }),
        operation,
      );
      // Listens before the press, so that a quick request isn't missed. The operation's name in
      // the body identifies it. Leaving the screen before it was sent would test something else.
      const asked = page.waitForRequest((sent) => sent.postData()?.includes(operation) ?? false);
      await page.getByTestId(pressed).first().click();
      await asked;
      await page.goBack();
      await expect(page.getByTestId('homeProfileButton')).toBeVisible();
    };
    const loseIt = async () => {
      // Starts to wait before the release, because the failure may follow it immediately.
      const lost = page.waitForEvent('requestfailed', (sent) =>
        Boolean(sent.postData()?.includes(operation)),
      );
      await page.evaluate(() => korvel?.server.release());
      await lost;
    };

    await pressAndLeave();
    await loseIt();
    const message = page.getByRole('alert').filter({ hasText: reason });
    // The wishlist's first item can be of any brand, so its pattern demands just some name. The
    // others know the pouch: a removal must begin with `Remove, Winterbourne - `.
    await expect(message).toHaveText(
      link === wishlistLink ? /^\w.* - .*: / : new RegExp(`^${action}Winterbourne - .*: `),
    );
    // Closes the message, so that an alert in the second half can come only from the second
    // failure.
    await message.locator('..').getByRole('button').click();
    await expect(message).toBeHidden();

    await pressAndLeave();
    await page.getByTestId('homeProfileButton').click();
    await page.getByTestId('profileLogoutButton').click();
    // The logout must be complete before the request fails, because the failure then belongs to a
    // customer who has left.
    await page.getByTestId('profileLoginButton').waitFor();
    await loseIt();
    // Changes the screen first, which gives a wrong message an opportunity to appear. A count of 0
    // would otherwise pass immediately.
    await page.getByTestId('homeHomeButton').click();
    await expectScreen(page, 'Home');
    await expect(page.getByRole('alert')).toHaveCount(0);
  });
}

test('an item can be added while another request is running, and the message names the item that failed', async ({
  page,
}) => {
  await start(page, { stored: { ...returningCustomer, country: 'ca' } });
  await expectScreen(page, 'Home');
  const add = page.getByTestId('pdpAddToBagButton').and(page.locator(':visible'));
  await openDeepLink(page, pouchLink);
  await page.evaluate(() =>
    korvel?.server.answerNext({ operation: 'addItemsToCart', held: 'request', noAnswer: true }),
  );
  await add.click();
  // The button must also work for another product while the first request is still running.
  await page.getByTestId('pdpProductCarouselItem_1').click();
  // Waits until the other product is shown, or the next press could still hit the pouch's button.
  await expect(page.getByTestId('pdpBrandNameText').and(page.locator(':visible'))).not.toHaveText(
    'Winterbourne',
  );
  await add.click();
  await expect(toast(page, 'Item added to Bag.')).toBeVisible();
  await page.evaluate(() => korvel?.server.release());
  // The failed item is named correctly, although the screen shows another product by now.
  await expect(toast(page, notAdded)).toHaveText(/^Winterbourne - /);
  // The bag holds only the second product, because the held request never got through.
  await expect(page.getByText('Bag 01').locator('visible=true').first()).toBeVisible();
});
