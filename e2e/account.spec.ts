/*
 * Plays customers who log in, register, ask for a new password and log out, and checks what
 * becomes of their bag, their destination, the notices and the stored data. The tests build a
 * stored state on `guest`, pass it to `start`, and then press controls by test id or open a deep
 * link. The page's global `korvel` changes the local server and reads back the requests it
 * received, so a test can check what was sent as well as what was shown. Settings for the server
 * must be in place before the press that causes the request.
 */
import { expect, type Page } from '@playwright/test';

import { listSellableSkus } from '../local/data/sellableSkus';
import {
  storedLoginOfMina,
  expectBelow,
  expectScreen,
  fillBag,
  openDeepLink,
  mina,
  openBag,
  returningCustomer,
  start,
  test,
} from './fixtures';

/**
 * The country comes after the spread, so that it wins over a country in `returningCustomer`. Tests
 * that need a login spread `storedLoginOfMina()` over this object.
 */
const guest = { ...returningCustomer, country: 'ca' };

/**
 * Test ids are matched with their case: `loginEmail` becomes `loginEmailInputbox`, with a small b,
 * unlike the `InputBox` of the address form.
 */
const field = (page: Page, name: string) => page.getByTestId(`${name}Inputbox`);

/**
 * Expects the login form to be open, and submits it with Enter instead of a button. It doesn't
 * wait for the answer, so the caller must wait for a screen or a message. Another password than
 * Mina's provokes the login error.
 */
async function logIn(page: Page, password = mina.password) {
  await field(page, 'loginEmail').fill(mina.email);
  await field(page, 'loginPassword').fill(password);
  await field(page, 'loginPassword').press('Enter');
}

/** The tags of the customer's private sales, from the header of the last request for the bag. */
const readInvitations = (page: Page) =>
  page.evaluate(async () => {
    const requests = (await korvel?.server.requests('GetCart')) as {
      headers: Record<string, string>;
    }[];
    // Before the first request for the bag, the list is empty and the result is undefined. The
    // caller therefore polls until the tags arrive.
    return requests.at(-1)?.headers.saleseligibilitytags;
  });

// Runs the same steps with both outcomes for the bag token. The token goes into the title because
// Playwright refuses two tests with the same title in a file.
for (const cartTokenAtLogin of [undefined, 'changed']) {
  test(`after the login for the checkout, a guest's bag is complete (bag token: ${cartTokenAtLogin ?? 'kept'})`, async ({
    page,
    request,
  }) => {
    // The bag is filled on the server before the app starts, because the app can find it only
    // through the stored token. The three items are counted again after the login.
    const cartToken = await fillBag(request, listSellableSkus().slice(0, 3));
    await start(page, { stored: { ...guest, cartToken } });
    await page.evaluate((change) => korvel?.server.set(change), { cartTokenAtLogin });
    await openBag(page);
    await page.getByTestId('shoppingBagGoToCheckoutButton').click();
    await expectScreen(page, 'LoginRegister');

    // A failed attempt comes first, to show that the form stays open and keeps the e-mail address.
    await logIn(page, 'not hers');
    await expect(page.getByRole('alert')).toContainText('do not match');
    await expect(field(page, 'loginEmail')).toHaveValue(mina.email);

    await logIn(page);
    // The login leads back to the bag, not on to the checkout, so the checkout button has to be
    // pressed a second time below.
    await expectScreen(page, 'Bag');
    await expect(page.getByTestId(/^shoppingBagGoToDetails_/)).toHaveCount(3);
    // The bag's prices include the private sales that Mina is invited to.
    await expect.poll(() => readInvitations(page)).toBe('atelier-preview,winter-private');
    await page.getByTestId('shoppingBagGoToCheckoutButton').click();
    await expectScreen(page, 'StartCheckout');
  });
}

test('one press closes the login for a private sale', async ({ page }) => {
  await start(page, { stored: guest });
  // The years 2020 to 2040 enclose the present, so the private sale is running. The page has
  // already loaded by now, hence the reload: the app has to start again with the sale in place.
  await page.evaluate(() =>
    korvel?.server.sales({ privateStart: '2020-01-01', privateEnd: '2040-01-01' }),
  );
  await page.reload();
  await expectScreen(page, 'Home');
  await openDeepLink(
    page,
    'https://www.korvel.example/en-ca/account/login?login_redirect=women&type=ps',
  );
  await expectScreen(page, 'LoginRegister');
  await page.getByTestId('registerCloseButton').click();
  await expectScreen(page, 'ProductListing');
  // The listing could appear for a moment and then give way to another screen. The pause and the
  // repeated check catch such a late change, which a single check would miss.
  await page.waitForTimeout(500);
  await expectScreen(page, 'ProductListing');
});

test('the notice of a private sale covers neither the tabs nor the messages of the login', async ({
  page,
}) => {
  // On such a small screen, there is little room between the form, the tabs and the toast, so an
  // overlap would show here first.
  await page.setViewportSize({ width: 320, height: 568 });
  await start(page, { stored: guest, switches: { language: 'fr-CA' } });
  await page.evaluate(() =>
    korvel?.server.sales({ privateStart: '2020-01-01', privateEnd: '2040-01-01' }),
  );
  await page.reload();
  await expectScreen(page, 'Home');
  await openDeepLink(
    page,
    'https://www.korvel.example/fr-ca/account/login?login_redirect=women&type=ps',
  );
  const toast = page.getByRole('alert');
  await expect(toast).toContainText('vente privée');
  await expectBelow(toast, page.getByTestId('loginRegisterButton'));

  await field(page, 'loginEmail').fill(mina.email);
  await page.getByTestId('loginForgotPasswordButton').click();
  await page.getByTestId('sendResetLinkButton').click();
  // A string must equal the whole text, and the locator must match a single element. The check
  // therefore also shows that the confirmation has replaced the notice of the sale.
  await expect(toast).toHaveText(`Courriel envoyé à ${mina.email}`);
  await logIn(page, 'Somebody-2026');
  // The login's error must cover the notice of the private sale, which has appeared again.
  await expect(toast.last()).toContainText('ne correspondent à aucun compte');
  // Without `last()`, the next check needs a single alert again, so the login's error must have
  // gone and the notice must have stayed.
  await page.getByTestId('loginRegisterButton').click();
  await expect(toast).toContainText('vente privée');
});

test('after a forgotten password, the login still leads to the screen that asked for it', async ({
  page,
}) => {
  await start(page, { stored: guest });
  await expectScreen(page, 'Home');
  await openDeepLink(
    page,
    'https://www.korvel.example/en-ca/account/login?login_redirect=wishlist',
  );
  // The form is used three times in a row, first for another customer and then twice for Mina, so
  // a repeated request for the same address is covered too. Her address comes last because the
  // checks after the loop expect it in the form.
  for (const email of ['theo@korvel.example', mina.email, mina.email]) {
    await field(page, 'loginEmail').fill(email);
    await field(page, 'loginPassword').fill('forgotten');
    await page.getByTestId('loginForgotPasswordButton').click();
    await page.getByTestId('sendResetLinkButton').click();
    // This toast must not cover the form, which is used again at once.
    await expect(page.getByRole('alert')).toHaveText(`Email sent to ${email}`);
  }
  await expect(field(page, 'loginEmail')).toHaveValue(mina.email);
  await expect(field(page, 'loginPassword')).toHaveValue('');
  // The customer opens the e-mailed link, closes the screen, and opens the link again.
  for (let taps = 0; taps < 2; taps++) {
    await openDeepLink(page, 'https://www.korvel.example/en-ca/account/reset-password/t0ken');
    await expectScreen(page, 'Web View');
    // Going back must uncover the same login, which still remembers `login_redirect=wishlist`. The
    // last check of the test depends on that.
    await page.goBack();
    await expectScreen(page, 'LoginRegister');
  }
  await logIn(page);
  await expectScreen(page, 'WishlistLanding');
});

test('Enter leads to the next field, and submits a complete form', async ({ page }) => {
  // Reads the list anew at each call. A check of an awaited value isn't retried, unlike a check of
  // a locator, so call this after the screen shows that the request is over.
  const sent = (operation: string) =>
    page.evaluate((name) => korvel?.server.requests(name), operation);
  await start(page, { stored: guest });
  await page.getByTestId('homeProfileButton').click();
  await page.getByTestId('profileRegisterButton').click();
  await field(page, 'registerEmail').fill('ines@korvel.example');
  await field(page, 'registerEmail').press('Enter');
  await expect(field(page, 'registerPassword')).toBeFocused();
  await field(page, 'registerPassword').fill('Ines-2026');
  // No option is chosen yet, so Enter must neither submit the form nor show an error.
  await field(page, 'registerPassword').press('Enter');
  await page.getByTestId('registerEverythingelseOption').click();
  await expect(page.getByText('Make a selection')).toBeHidden();
  // Has to stand before the next Enter, which sends the first registration. An empty list proves
  // that the earlier Enter, without an option, sent nothing.
  expect(await sent('register')).toEqual([]);
  await field(page, 'registerPassword').press('Enter');
  // The logout button exists only after a successful registration, so this press confirms it, and
  // also makes the customer a guest again for the second half.
  await page.getByTestId('profileLogoutButton').click();

  // If the e-mail address has an account, the login opens with that address.
  await page.getByTestId('profileRegisterButton').click();
  await field(page, 'registerEmail').fill(mina.email);
  await field(page, 'registerPassword').fill(mina.password);
  await page.getByTestId('registerEverythingelseOption').click();
  await field(page, 'registerPassword').press('Enter');
  await expect(page.getByRole('alert')).toContainText('already registered');
  await page.getByTestId('registerLoginButton').click();
  await expect(field(page, 'loginEmail')).toHaveValue(mina.email);
  await field(page, 'loginPassword').fill(mina.password);
  await field(page, 'loginPassword').press('Enter');
  await expect(page.getByTestId('profileLogoutButton')).toBeVisible();
  // The count covers the whole test. One request means that neither registration sent a `login` of
  // its own; it came from the login form.
  expect(await sent('login')).toHaveLength(1);
});

test('in Korea, an account is created only after its terms are accepted', async ({ page }) => {
  const registrations = () => page.evaluate(() => korvel?.server.requests('register'));
  await start(page, {
    stored: { ...guest, country: 'kr' },
    switches: { flags: { isConsentFormEnabled: true } },
  });
  await page.getByTestId('homeProfileButton').click();
  await page.getByTestId('profileRegisterButton').click();
  await field(page, 'registerEmail').fill('sora@korvel.example');
  await field(page, 'registerPassword').fill('Sora-2026');
  await page.getByTestId('registerEverythingelseOption').click();
  // `Sora-2026` has 9 characters, fewer than the 12 that are demanded here, while the Canadian
  // guest above registers with the equally long `Ines-2026`. The later `Sora-in-Seoul-2026` has 18
  // and passes.
  await page.getByTestId('registerCreateAccountButton').click();
  await expect(field(page, 'registerPassword')).toHaveAttribute('aria-invalid', 'true');
  await expect(field(page, 'registerPassword')).toHaveAccessibleDescription(/at least 12 char/);
  await field(page, 'registerPassword').fill('Sora-in-Seoul-2026');
  await page.getByTestId('registerCreateAccountButton').click();

  await expectScreen(page, 'ConsentForm');
  const consents = page.getByRole('checkbox');
  // Ticking just the last box leaves exactly three boxes invalid, so the last one isn't among the
  // missing terms.
  await consents.last().click();
  await page.getByTestId('consentFormBottomButton').click();
  await expect(page.getByRole('alert')).toContainText('you must agree to all required terms');
  await expect(page.locator('[role=checkbox][aria-invalid=true]')).toHaveCount(3);
  expect(await registrations()).toEqual([]);
  // This one click settles all three missing terms, since the next submit succeeds.
  await consents.first().click();
  await page.getByTestId('consentFormBottomButton').click();

  await expect(page.getByTestId('profileLogoutButton')).toBeVisible();
  expect(await registrations()).toHaveLength(1);
  await page.getByTestId('profileLogoutButton').click();
  await expect(page.getByTestId('profileLoginButton')).toBeVisible();
});

// The logout gets no answer in one run, and its request is held back in the other. The app must
// forget the customer in both, without waiting for the server. `as const` keeps the type
// `'request'` instead of `string`.
for (const answer of [{ noAnswer: true }, { held: 'request' as const }]) {
  test(`after a logout with ${JSON.stringify(answer)}, the app neither shows nor stores data of the last customer`, async ({
    page,
    request,
  }) => {
    const wishes = page.getByRole('button', { name: 'On the Wishlist' });
    await start(page, {
      stored: { ...guest, ...storedLoginOfMina(), lastUsedPaymentMethod: 'paypal' },
    });
    // The wishes must be seen first. Otherwise their absence after the logout would prove nothing.
    await expect(wishes).toBeVisible();
    await request.post('/control/next-answers', { data: { operation: 'logout', ...answer } });
    await page.getByTestId('homeProfileButton').click();
    await page.getByTestId('profileLogoutButton').click();
    await page.getByTestId('profileLoginButton').waitFor();
    await page.getByTestId('homeHomeButton').click();
    // Waits until the home page has content, because a count of 0 would also pass on a page that
    // is still empty.
    await expect(page.getByRole('button', { name: 'New arrivals' })).toBeVisible();
    await expect(wishes).toHaveCount(0);
    const stored = await page.evaluate(() => JSON.stringify(localStorage));
    // The id 1001 counts only after a quote or a colon and before a word boundary, as in
    // `"customerId":1001`. Longer numbers that merely contain these digits, such as 21001 or
    // 10012, don't match.
    expect(stored).not.toMatch(/mina|[":]1001\b|paypal/);

    await page.getByTestId('homeProfileButton').click();
    await page.getByTestId('profileLoginButton').click();
    await logIn(page);
    await page.getByTestId('profileLogoutButton').waitFor();
    await page.getByTestId('homeHomeButton').click();
    await expect(wishes).toBeVisible();
  });
}

test('a home page that was requested before a logout shows no wishes after it', async ({
  page,
}) => {
  // Uses the French name, because the delayed page is requested after the switch to French.
  const wishes = page.getByRole('button', { name: 'Favoris' });
  await start(page, { stored: { ...guest, ...storedLoginOfMina() } });
  await expect(page.getByRole('button', { name: 'On the Wishlist' })).toBeVisible();
  // Takes the promise's `resolve` out, so that the test decides when the answer arrives. The empty
  // function is replaced at once, because a promise runs its callback synchronously.
  let deliver = () => {};
  const late = new Promise<void>((resolve) => {
    deliver = resolve;
  });
  await page.route(
    '**/shell/home-page*',
    async (route) => {
      // Fetches the answer while Mina is still logged in, and holds it back until `deliver` is
      // called. With `times: 1`, the guest's later request for the home page isn't held.
      const response = await route.fetch();
      await late;
      await route.fulfill({ response });
    },
    { times: 1 },
  );
  await page.evaluate(() => korvel?.language('fr-CA'));
  await page.getByTestId('homeProfileButton').click();
  await page.getByTestId('profileLogoutButton').click();
  await page.getByTestId('profileLoginButton').waitFor();
  await page.getByTestId('homeHomeButton').click();
  await expect(page.getByRole('button', { name: 'Nouveautés' })).toBeVisible();
  // Starts to listen before the delivery, or the response could be missed. The customer's id in
  // the pattern singles out the delayed request from the guest's.
  const delivery = page.waitForResponse(/home-page.*customerId=1001/);
  deliver();
  await (await delivery).finished();
  // Gives the page time to show the wishes by mistake.
  await page.waitForTimeout(1000);
  await expect(wishes).toHaveCount(0);
});
