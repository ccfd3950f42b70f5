/*
 * Checks how the app renews, keeps or ends a customer's session, mostly by counting the logins
 * that reach the server. `startAgain` starts the app with a login of a chosen age, with or without
 * a stored password, and `beforeEach` gives it a real bag from the server. Opening the wishlist
 * then serves as the probe: a logged-in customer sees it, a guest gets the login screen. Several
 * tests delay, hold or refuse answers, or make the app's stores fail, and these settings must be
 * in place before the app starts.
 */
import { expect, type Page } from '@playwright/test';

import {
  storedLoginOfMina,
  expectScreen,
  expectViewed,
  openDeepLink,
  mina,
  returningCustomer,
  start,
  test,
} from './fixtures';

const product = 'https://www.korvel.example/en-ca/men/product/mirabeau-twelve/sneaker/100143';
const wishlist = 'https://www.korvel.example/en-ca/account/wishlist';

const day = 24 * 60 * 60 * 1000;
/**
 * A session lasts thirty days. It has expired after `monthAndADay`, and is about to expire after `fourWeeks`.
 */
const monthAndADay = 31 * day;
/**
 * Two of the thirty days are left.
 */
const fourWeeks = 28 * day;

/**
 * The address is right but the password is not, so a login with these stored credentials is
 * refused.
 */
const changedPassword = { ...mina, password: 'an older one' };

let bag: string;

// Each test gets a new bag, so its token can't be confused with one from an earlier test.
test.beforeEach(async ({ request }) => {
  const answer = await request.post('/graphql/commerce', {
    data: {
      query: '{ getCart(languageCode: "en", countryCode: "CA", shippingTotal: 0) { token } }',
    },
  });
  bag = (await answer.json()).data.getCart.token;
});

/**
 * `null` means that no password is stored, while leaving `credentials` out stores the valid one.
 * Without `loggedIn`, the session has already expired.
 */
type Past = { loggedIn?: number; credentials?: typeof mina | null; offline?: boolean };

/** Starts the app of a customer who logged in some time ago and has a bag. */
const startAgain = (
  page: Page,
  { loggedIn = monthAndADay, credentials = mina, offline = false }: Past = {},
) =>
  start(page, {
    stored: {
      ...returningCustomer,
      country: 'ca',
      cartToken: bag,
      ...storedLoginOfMina(loggedIn),
    },
    secured: { userCredentials: credentials },
    switches: { offline },
  });

/** Expects that the last request for a bag had this token. */
const expectBag = (page: Page, token: string | undefined) =>
  expect
    .poll(async () => {
      // Gives `undefined` until there is a list of requests, so the poll goes on instead of
      // failing.
      const requests = await page.evaluate(() => korvel?.server.requests('GetCart'));
      return Array.isArray(requests) ? requests.at(-1)?.variables.token : undefined;
    })
    .toBe(token);

const countLogins = async (page: Page) =>
  page.evaluate(() => korvel?.server.requests('login')).then((logins) => [logins].flat().length);

test('an expired session is renewed before the first screen, and a link that is opened meanwhile works', async ({
  page,
  request,
}) => {
  // The delay keeps the login open for 1.5 seconds, long enough for the link to arrive during the
  // renewal.
  await request.post('/control/next-answers', { data: { operation: 'login', delay: 1500 } });
  await startAgain(page);
  await expect.poll(() => countLogins(page)).toBe(1);
  await openDeepLink(page, product);
  await expectScreen(page, 'ProductDetail');
  await openDeepLink(page, wishlist);
  await expectScreen(page, 'WishlistLanding');
  await expectBag(page, bag);
  // Neither of the two links may have caused a login of its own.
  expect(await countLogins(page)).toBe(1);
});

test('a session that ends in two days is renewed while the first screen is already visible', async ({
  page,
  request,
}) => {
  // The login is held until `release`, so the home screen must appear while its answer is still
  // missing.
  await request.post('/control/next-answers', { data: { operation: 'login', held: 'request' } });
  await startAgain(page, { loggedIn: fourWeeks });
  await expectScreen(page, 'Home');
  const storedToken = () => page.evaluate(() => localStorage.getItem('secureStore/userToken'));
  const before = await storedToken();
  // Polls because the login may not have reached the server yet. The result is 1 once a held
  // request has been let go.
  await expect
    .poll(() => page.evaluate(() => korvel?.server.release('login')))
    .toEqual({ released: 1 });
  await expect.poll(storedToken).not.toBe(before);
  await openDeepLink(page, wishlist);
  await expectScreen(page, 'WishlistLanding');
  await expectBag(page, bag);
  expect(await countLogins(page)).toBe(1);
});

/** Ends the session on the server while the app runs, and makes the app send requests, which are refused. */
const endSession = async (page: Page) => {
  // The requests of the start must be through first. Otherwise, the session could end before the
  // app has used it.
  await expectScreen(page, 'Home');
  await expectBag(page, bag);
  await page.evaluate(async () => {
    await korvel?.server.endSessions();
    // New flags make the app fetch its content again.
    korvel?.flag('isTwoColumnEnabled', true);
  });
};

test('a session that ends while the app runs is renewed by one login', async ({ page }) => {
  // A session one day old has 29 days left, so its age gives no reason for a login. Only the
  // refusals do.
  await startAgain(page, { loggedIn: day });
  await endSession(page);
  await expect.poll(() => countLogins(page)).toBe(1);
  await openDeepLink(page, wishlist);
  await expectScreen(page, 'WishlistLanding');
  await expectBag(page, bag);
  // Several requests may be refused at the same time, but they must share one login.
  expect(await countLogins(page)).toBe(1);
});

test('the profile loads completely even if the session has just ended', async ({ page }) => {
  await startAgain(page, { loggedIn: day });
  await expectBag(page, bag);
  await page.evaluate(() => korvel?.server.endSessions());
  await page.getByTestId('homeProfileButton').click();
  await expect(page.getByText('#K700001')).toBeVisible();
  await expect(page.getByRole('button', { name: /Ivory Belt/ })).toBeVisible();
  await expect(page.getByText('Something went wrong')).toHaveCount(0);
  expect(await countLogins(page)).toBe(1);
});

// A renewal is tried once whether or not the password still works, and not at all without one. In
// each case the customer stays logged in, because a forbidden request doesn't prove that the
// session is over.
for (const [credentials, logins] of [
  [mina, 1],
  [changedPassword, 1],
  [null, 0],
] as const) {
  test(`a request that stays forbidden causes ${logins} logins and no logout, with the password ${credentials?.password}`, async ({
    page,
    request,
  }) => {
    const refusal = { message: 'Forbidden request' };
    await request.post('/control/next-answers', {
      data: { operation: 'GetLoyaltyProfileV2', refusal, times: 0 },
    });
    await startAgain(page, { loggedIn: day, credentials });
    await page.getByTestId('homeProfileButton').click();
    const attempts = () =>
      page
        .evaluate(() => korvel?.server.requests('GetLoyaltyProfileV2'))
        .then((all) => [all].flat());
    // The app retries for some seconds.
    await expect.poll(async () => (await attempts()).length).toBeGreaterThan(3);
    // Counted after more than three attempts, so a login for each retry would show up here.
    expect(await countLogins(page)).toBe(logins);
    await expect(page.getByTestId('profileLogoutButton')).toBeVisible();
  });
}

test('a session that cannot be renewed ends with a message', async ({ page }) => {
  await startAgain(page, { loggedIn: day, credentials: changedPassword });
  await endSession(page);
  const message = page.getByRole('alert').filter({ hasText: 'session' });
  await expect(message).toBeInViewport();
  // The button is not part of the alert itself but of its parent element.
  await message.locator('..').getByRole('button').click();
  await expect(message).toBeHidden();
  // The login screen in place of the wishlist shows that the customer is now logged out.
  await openDeepLink(page, wishlist);
  await expectScreen(page, 'LoginRegister');
});

test('a customer whose password has changed continues as a guest, without the old bag', async ({
  page,
}) => {
  await startAgain(page, { credentials: changedPassword });
  await expectScreen(page, 'Home');
  await openDeepLink(page, wishlist);
  await expectScreen(page, 'LoginRegister');
  // The old bag belongs to the customer's account, so its token must not stay in the store for the
  // guest.
  const held = await page.evaluate(() => localStorage.getItem('keyValueStore/cartToken'));
  expect(held).not.toContain(bag);
});

test('a login that is never answered does not block the launch screen', async ({
  page,
  request,
}) => {
  // The server waits in real time, so moving the page's clock doesn't bring the answer any closer.
  await request.post('/control/next-answers', { data: { operation: 'login', delay: 60_000 } });
  await page.clock.install();
  await startAgain(page);
  // The login must be on its way before the clock moves, or the app's time limit might not have
  // started.
  await expect.poll(() => countLogins(page)).toBe(1);
  await page.clock.fastForward(10_000);
  await expectScreen(page, 'Home');
  await openDeepLink(page, wishlist);
  // Giving up the wait is not a logout, so the wishlist still opens.
  await expectScreen(page, 'WishlistLanding');
});

test('a start without a connection does not log the customer out', async ({ page }) => {
  // The session has expired as well, so the app needs a login that it can't send.
  await startAgain(page, { offline: true });
  await expectScreen(page, 'Home');
  await openDeepLink(page, wishlist);
  await expectScreen(page, 'WishlistLanding');

  // Connects the app at the reload, not before: otherwise, the reload would interrupt a login.
  await page.evaluate(() => sessionStorage.setItem('korvel-switches', '{}'));
  await page.reload();
  await expectScreen(page, 'Home');
  await expectBag(page, bag);
  await openDeepLink(page, wishlist);
  await expectScreen(page, 'WishlistLanding');
  // The renewal that was impossible without a connection happens once after the reload.
  expect(await countLogins(page)).toBe(1);
});

const storedText = (page: Page, key: string) =>
  page.evaluate((name) => localStorage.getItem(name), key);

/** Waits until the app gives up reading its stores. */
const passPatience = async (page: Page) => {
  // This wait runs in real time, unlike the page's clock, and lets the app start and set its
  // timers. Only then does the jump of ten seconds make them due.
  await page.waitForTimeout(500);
  await page.clock.fastForward(10_000);
};

test('values that cannot be read from the store at the start are neither lost nor replaced', async ({
  page,
}) => {
  await page.clock.install();
  // The values are in the store, but each read fails, so the app can't tell them from missing ones
  // by their content.
  await start(page, {
    stored: { ...returningCustomer, country: 'jp', cartToken: bag },
    switches: { failing: ['keyValueStore.getItem'] },
  });
  await passPatience(page);
  await expectViewed(page, 'GenderPreference');
  // Gives the app another minute in which it might write defaults over the values it couldn't
  // read.
  await page.clock.fastForward(60_000);
  // Values are stored as JSON, so the quotation marks are part of the text.
  expect(await storedText(page, 'keyValueStore/country')).toBe('"jp"');
  expect(await storedText(page, 'keyValueStore/cartToken')).toBe(JSON.stringify(bag));

  await page.evaluate(() => korvel?.failing('keyValueStore.getItem', false));
  // The store works again, and the app must notice this by itself, without a restart.
  await page.clock.fastForward(60_000);
  await expectBag(page, bag);
  expect(await storedText(page, 'keyValueStore/country')).toBe('"jp"');
});

test('a secure store that cannot be read does not log the customer out', async ({ page }) => {
  await page.clock.install();
  await start(page, {
    stored: { ...returningCustomer, country: 'ca', cartToken: bag, ...storedLoginOfMina(day) },
    secured: { userCredentials: mina },
    switches: { failing: ['secureStore.getItem'] },
  });
  await passPatience(page);
  await expectScreen(page, 'Home');
  await page.clock.fastForward(60_000);
  await openDeepLink(page, wishlist);
  await expectScreen(page, 'WishlistLanding');
  // A failed read must not lead the app to delete or replace the password.
  expect(await storedText(page, 'secureStore/userCredentials')).toBe(JSON.stringify(mina));

  await page.evaluate(() => korvel?.failing('secureStore.getItem', false));
  await page.clock.fastForward(60_000);
  await expectBag(page, bag);
  await expectScreen(page, 'WishlistLanding');
  // The stored session is only a day old, so it is used again as soon as it can be read, without a
  // login.
  expect(await countLogins(page)).toBe(0);
});
