/*
 * Checks which screen opens, and which screens lie under it, when links, pushes, taps and
 * affiliate clicks arrive in different states of the app. A typical test brings the app to one
 * screen, opens another, and then walks back with `expectWayBack`, which reveals the stack step by
 * step. Affiliate clicks are answered by a route in the browser, either at once or when the test
 * releases the answer, and their credit is read from local storage. Such routes must be in place
 * before the click is sent.
 */
import { expect, type Page } from '@playwright/test';

import { listSellableSkus } from '../local/data/sellableSkus';
import {
  storedLoginOfMina,
  completeOnboarding,
  expectScreen,
  fillBag,
  openDeepLink,
  mina,
  openBag,
  type StartOptions,
  returningCustomer as customer,
  start,
  test,
} from './fixtures';

const site = 'https://www.korvel.example/en-ca';
const product = `${site}/women/product/brand/piece/100101`;
const otherProduct = `${site}/women/product/brand/piece/100108`;
/**
 * Names no product itself. Which one opens is known only from the answer to the click.
 */
const clickLink = 'korvel:///click/camref:1';

const openApp = async (page: Page, phone: StartOptions = {}) => {
  // `phone` is spread last, so a test that passes its own `stored` replaces the customer as a
  // whole and has to include it again.
  await start(page, { stored: customer, ...phone });
  await expectScreen(page, 'Home');
};

/**
 * The link is passed as an argument, because the inner function runs in the page and cannot see
 * the variables of the test.
 */
const pushOf = (page: Page, uri: string) =>
  page.evaluate((link) => korvel?.push({ uri: link, source: 'Braze' }), uri);

/** Answers in place of the affiliate network, which redirects the click to the product. */
const answerClick = (page: Page) =>
  page.route('**/click/type:mobile/**', (route) =>
    route.fulfill({ json: { destination: product, clickref: 'click-1' } }),
  );

/** Goes back once for each of these screens, and expects that it opens. */
const expectWayBack = async (page: Page, ...screens: string[]) => {
  // Waits for each screen before going back again. With 'Bag' and 'Home', the first step must show
  // the bag and the second one Home, so a surplus or missing screen between them fails.
  for (const screen of screens) {
    await page.goBack();
    await expectScreen(page, screen);
  }
};

test.describe('a product opens over the current screen', () => {
  // Each way must end with the product directly over Home. Where the search, the bag or the login
  // was open before, a single step back to Home proves that it has closed.
  const ways: [string, (page: Page) => Promise<unknown>][] = [
    [
      'from a row',
      (page) =>
        page
          .getByTestId(/^productTileImage/)
          .first()
          .click(),
    ],
    ['by a link', (page) => openDeepLink(page, product)],
    ['by a push', (page) => pushOf(page, product)],
    ['by a click link', (page) => answerClick(page).then(() => openDeepLink(page, clickLink))],
    [
      'from the search, which closes',
      async (page) => {
        await page.getByTestId('homeSearchButton').click();
        await page.getByTestId('productGridItem_0').first().click();
      },
    ],
    [
      'over a bag, which closes',
      async (page) => {
        await page.getByTestId('homeBagButton').click();
        // The bag must be open before the link arrives. Otherwise the product could open over
        // Home, and the closing of the bag would not be tested.
        await expectScreen(page, 'Bag');
        await openDeepLink(page, product);
      },
    ],
    [
      'over the login, which closes',
      async (page) => {
        await openDeepLink(page, `${site}/account/login`);
        await expectScreen(page, 'LoginRegister');
        await openDeepLink(page, product);
      },
    ],
  ];
  for (const [name, open] of ways) {
    test(name, async ({ page }) => {
      await openApp(page);
      await open(page);
      await expectScreen(page, 'ProductDetail');
      await expectWayBack(page, 'Home');
    });
  }
});

test('opening a product again from elsewhere keeps all screens that are already open', async ({
  page,
}) => {
  await openApp(page);
  await page.getByTestId('homeShopButton').click();
  await page.getByTestId('productGridItem_0').click();
  await expectScreen(page, 'ProductDetail');
  await openDeepLink(page, `${site}/women`);
  await expectScreen(page, 'ProductListing');
  const firstProducts = page.getByTestId('productGridItem_0');
  // The covered listing stays in the page, so its first tile is found as well. The count of two
  // shows that the new listing has loaded, and the last tile belongs to it.
  await expect(firstProducts).toHaveCount(2);
  // Uses the keyboard, because `isDoubleTap` ignores a second quick tap at the same place.
  await firstProducts.last().press('Enter');
  await expectScreen(page, 'ProductDetail');
  // The stack is Home, listing, product, listing, product, so four steps back pass through all of
  // it. If an open screen was used again instead, one of these steps would be missing.
  await expectWayBack(page, 'ProductListing', 'ProductDetail', 'ProductListing', 'Home');

  // A product that is opened twice in a row has only one screen.
  for (const link of [product, otherProduct, otherProduct]) await openDeepLink(page, link);
  // Three links give only two screens, because the second link to `otherProduct` adds none: one
  // step back shows `product`, the next one Home.
  await expectWayBack(page, 'ProductDetail', 'Home');
});

test('a listing that was opened over a product leads back to it, even after filtering', async ({
  page,
}) => {
  await openApp(page);
  await page.getByTestId('homeShopButton').click();
  await openDeepLink(page, product);
  await expectScreen(page, 'ProductDetail');
  await openDeepLink(page, `${site}/women/sale`);
  await expectScreen(page, 'ProductListing');
  // Uses the role, because the covered listing has a button with the same test id.
  await page.getByRole('button', { name: 'Filters', exact: true }).click();
  await page
    .getByTestId(/^filterOption_/)
    .first()
    .click();
  await page.getByTestId('filterViewResultsButton').click();
  await expectScreen(page, 'ProductListing');
  // Must lead straight to the product, so filtering may not leave a screen of its own in the
  // stack.
  await page.getByTestId('plpBackButton').click();
  await expectScreen(page, 'ProductDetail');
  await expectWayBack(page, 'ProductListing', 'Home');
});

const [piece = ''] = listSellableSkus();

test('an item in the bag opens its product page, even if that page is already open under the bag', async ({
  page,
  request,
}) => {
  const cartToken = await fillBag(request, [piece]);
  await openApp(page, { stored: { ...customer, country: 'ca', cartToken } });
  await openBag(page);
  const inBag = page.getByTestId(/^shoppingBagGoToDetails_/);
  await inBag.click();
  await expectScreen(page, 'ProductDetail');

  // Opens the bag from the product page this time, so that the page lies under the bag when the
  // item is tapped.
  await openBag(page, 'pdpShoppingBagLink');
  await expectScreen(page, 'Bag');
  await inBag.click();
  await expectScreen(page, 'ProductDetail');
  // A single step leads to Home, so neither the bag nor a second copy of the product page is left.
  await expectWayBack(page, 'Home');
});

// Runs all checkout tests for both values of the flag. Apart from one screen name, the results
// must be the same.
for (const isInRoot of [true, false]) {
  const switches = { flags: { isMobileRootCheckoutNavigatorEnabled: isInRoot } };
  const account = { ...customer, ...storedLoginOfMina() };

  test.describe(`with the checkout in the ${isInRoot ? "root's" : "bag's"} stack`, () => {
    test('a link starts the app in the checkout, which stays open when flags change', async ({
      page,
    }) => {
      await start(page, {
        stored: account,
        switches: { ...switches, startingLink: `${site}/checkout` },
      });
      await expectScreen(page, 'StartCheckout');
      // Switches the flag to its opposite while the checkout is open. The way back below shows
      // whether the checkout has survived it.
      await page.evaluate(
        (flag) => korvel?.flag('isMobileRootCheckoutNavigatorEnabled', flag),
        !isInRoot,
      );
      await openDeepLink(page, `${site}/account/reset-password/token`);
      await expectScreen(page, 'Web View');
      // The link to the password page puts the login and the web view over the checkout. Home lies
      // at the bottom, although the app was started by a link.
      await expectWayBack(page, 'LoginRegister', 'StartCheckout', 'Home');
    });

    test("the bag's button opens the checkout", async ({ page, request }) => {
      const cartToken = await fillBag(request, [piece ?? '']);
      await openApp(page, { stored: { ...account, country: 'ca', cartToken }, switches });
      await openBag(page);
      await page.getByTestId('shoppingBagGoToCheckoutButton').click();
      await expectScreen(page, 'StartCheckout');
      await expectWayBack(page, 'Bag', 'Home');
    });

    test("a toast's button opens the checkout over the product", async ({ page, request }) => {
      const cartToken = await fillBag(request, [piece ?? '']);
      await openApp(page, { stored: { ...account, country: 'ca', cartToken }, switches });
      await openDeepLink(page, product);
      await page.getByTestId('pdpAddToBagButton').click();
      await page.getByTestId('actionItem').and(page.locator(':enabled')).first().click();
      await page.getByTestId('pdpAddToBagBanner').getByRole('button').click();
      // Only here does the name of the screen depend on the flag.
      await expectScreen(page, isInRoot ? 'StartCheckoutModal' : 'StartCheckout');
      // The new item, and the one that was in the bag before.
      await expect(page.getByTestId(/^checkoutProductNameText/)).toHaveCount(2);
      // No bag lies between the checkout and the product, even if the checkout belongs to the
      // bag's stack.
      await expectWayBack(page, 'ProductDetail', 'Home');
    });

    test('a link opens the checkout over the bag, and a link to a product closes both', async ({
      page,
    }) => {
      await openApp(page, { stored: account, switches });
      await page.getByTestId('homeBagButton').click();
      await expectScreen(page, 'Bag');
      await openDeepLink(page, `${site}/checkout`);
      await expectScreen(page, 'StartCheckout');
      await expectWayBack(page, 'Bag');
      await openDeepLink(page, `${site}/checkout`);
      await expectScreen(page, 'StartCheckout');
      await openDeepLink(page, `${site}/shopping-bag`);
      await expectScreen(page, 'Bag');
      await openDeepLink(page, `${site}/checkout`);
      await expectScreen(page, 'StartCheckout');
      await openDeepLink(page, product);
      await expectScreen(page, 'ProductDetail');
      // Home comes right after the product, so the link has closed the checkout and also the bag
      // below it.
      await expectWayBack(page, 'Home');
    });
  });
}

test.describe('after the onboarding, the app opens the product of', () => {
  const starts: [string, StartOptions['switches']][] = [
    ['a link', { startingLink: product }],
    ['a push', { startingPush: { uri: product, source: 'Braze' } }],
    ['a click link, which is credited at once', { startingLink: clickLink }],
  ];
  for (const [name, switches] of starts) {
    test(name, async ({ page }) => {
      // Only the click link needs this answer, but it must be ready before `start`, as the app may
      // send the click at once.
      await answerClick(page);
      await start(page, { switches });
      await expectScreen(page, 'SplashVideo');
      // The onboarding is not finished yet, so this proves that the credit does not wait for it.
      // The value is polled, because the answer arrives some time after the screen.
      if (switches?.startingLink === clickLink) {
        await expect
          .poll(() => page.evaluate(() => localStorage.getItem('keyValueStore/commissioningIds')))
          .toContain('click-1');
      }
      await completeOnboarding(page);
      await expectScreen(page, 'ProductDetail');
      await expectWayBack(page, 'Home');
    });
  }
});

test.describe('an affiliate link that is answered late is credited', () => {
  /** Holds back the affiliate network's answer until the test releases it. */
  const holdClick = async (page: Page) => {
    // The promise runs its function at once, so `answer` is already the real release when it is
    // returned, and this empty one is never handed out.
    let answer = () => {};
    const held = new Promise<void>((resolve) => {
      answer = resolve;
    });
    await page.route('**/click/type:mobile/**', async (route) => {
      // Keeps the request open until the release. The promise stays resolved, so a later click
      // would be answered without a wait.
      await held;
      await route.fulfill({ json: { destination: product, clickref: 'click-1' } });
    });
    return answer;
  };
  // Gives one state for each recorded opening of a link. Comparing it with a list of one entry
  // therefore also fails if the app has handled the link twice.
  const linkingStates = (page: Page) =>
    page.evaluate(() =>
      korvel?.record
        .of('monitoring.addAction')
        .filter(([name]) => name === 'openUniversalLink')
        .map(([, attributes]) => (attributes as { linking_state: string }).linking_state),
    );
  const expectCredit = (page: Page) =>
    expect
      .poll(() => page.evaluate(() => localStorage.getItem('keyValueStore/commissioningIds')))
      .toContain('click-1');
  // Sets the clock ahead instead of waiting. `Date.now()` is read in the page, so for 5 seconds
  // the new time is the page's own time plus 5000 milliseconds.
  const passTime = (page: Page, seconds: number) =>
    page.evaluate(
      (time) => korvel?.clock(new Date(Date.now() + time).toISOString()),
      seconds * 1000,
    );

  test('in the checkout, but opens no product after some seconds', async ({ page }) => {
    const answer = await holdClick(page);
    await openApp(page, { stored: { ...customer, ...storedLoginOfMina() } });
    await openDeepLink(page, `${site}/checkout`);
    await expectScreen(page, 'StartCheckout');
    await openDeepLink(page, clickLink);
    await passTime(page, 5);
    answer();
    // The credit and the state are awaited before the screen is checked. Without that, the last
    // check could pass simply because the answer had not been handled yet.
    await expectCredit(page);
    await expect.poll(() => linkingStates(page)).toEqual(['warning']);
    await expectScreen(page, 'StartCheckout');
  });

  // In the second case the app already gets the link through `startingLink`, so the tests open it
  // by hand only in the first case.
  for (const [name, phone] of [
    ['in the running app', {}],
    ['at the start of the app', { switches: { startingLink: clickLink } }],
  ] as const) {
    test(`${name}, but opens no product if the customer has opened another screen`, async ({
      page,
    }) => {
      const answer = await holdClick(page);
      await openApp(page, phone);
      if (!('switches' in phone)) await openDeepLink(page, clickLink);
      await page.getByTestId('homeBagButton').click();
      await expectScreen(page, 'Bag');
      answer();
      await expectCredit(page);
      await expect.poll(() => linkingStates(page)).toEqual(['warning']);
      await expectScreen(page, 'Bag');
    });

    test(`${name}, but opens no product after a long time`, async ({ page }) => {
      const answer = await holdClick(page);
      await openApp(page, phone);
      if (!('switches' in phone)) await openDeepLink(page, clickLink);
      // No other screen is opened here, so only the 22 seconds can keep the product from opening.
      await passTime(page, 22);
      answer();
      await expectCredit(page);
      await expect.poll(() => linkingStates(page)).toEqual(['warning']);
      await expectScreen(page, 'Home');
    });

    test(`${name}, and opens its product after a short time`, async ({ page }) => {
      const answer = await holdClick(page);
      await openApp(page, phone);
      if (!('switches' in phone)) await openDeepLink(page, clickLink);
      answer();
      await expectScreen(page, 'ProductDetail');
      await expectWayBack(page, 'Home');
    });
  }
});

test('a push that is tapped while the session is being renewed opens its product', async ({
  page,
  request,
}) => {
  // Must be set before the app starts. The delay of 1500 milliseconds leaves time for the push to
  // arrive during the renewal.
  await request.post('/control/next-answers', { data: { operation: 'login', delay: 1500 } });
  const monthAndADay = 31 * 24 * 60 * 60 * 1000;
  await start(page, {
    stored: { ...customer, country: 'ca', ...storedLoginOfMina(monthAndADay) },
    secured: { userCredentials: mina },
  });
  // One login has been sent although nobody filled in the form, and its answer is still on the
  // way. The push has to come after this point to meet the renewal.
  await expect.poll(() => page.evaluate(() => korvel?.server.requests('login'))).toHaveLength(1);
  await pushOf(page, product);
  await expectScreen(page, 'ProductDetail');
});
