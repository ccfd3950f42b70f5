/*
 * Pays for orders with redirect methods, Apple Pay and cards, and then compares what the page
 * shows with what the local server holds. `goToCheckout` prepares a bag and a login outside the
 * app, starts the app with both in its storage and walks to the checkout. From there, the tests
 * use the `korvel` object in the page to read recorded operations, to replace an answer or to
 * restart the app through a link.
 */
import { expect, type APIRequestContext, type Page } from '@playwright/test';

import { createSessionToken } from '../local/commerce/sessionToken';
import { listSellableSkus } from '../local/data/sellableSkus';
import type { Switches } from '../src/platform/switches.web';
import { verifyCard } from './cardFields';
import {
  fillBag,
  openDeepLink,
  openBag,
  openCheckout,
  pay,
  returningCustomer,
  start,
  test,
} from './fixtures';

const [sku = ''] = listSellableSkus();
const mina = { customerId: 1001, customerEmail: 'mina@korvel.example', country: 'ca' };
const noor = { customerId: 1005, customerEmail: 'noor@korvel.example', country: 'gb' };
const kai = { customerId: 1007, customerEmail: 'kai@korvel.example', country: 'hk' };

const payButton = (page: Page) => page.getByTestId('checkoutPlaceOrderButton');
const thanks = (page: Page) => page.getByTestId('orderConfirmationOrderTotal');
/**
 * The e-mail address is passed as an argument because the function runs in the page, where the
 * test's variables don't exist.
 */
const holds = (page: Page, { customerEmail }: typeof mina) =>
  page.evaluate((email) => korvel?.server.customer(email), customerEmail) as Promise<{
    orders: { payment: { method: string; lastDigits?: string } }[];
    bag: string[];
  }>;

/** Opens the checkout with this method stored as the last one used, and waits for the pay button. */
async function goToCheckout(
  page: Page,
  request: APIRequestContext,
  customer: typeof mina,
  lastUsedPaymentMethod: string,
  switches: Partial<Switches> = {},
) {
  // The bag and the session token must exist before `start`, because the app finds both in its
  // storage when it loads.
  const cartToken = await fillBag(request, [sku]);
  const userToken = createSessionToken(
    customer.customerId,
    customer.customerEmail,
    Date.now(),
  ).token;
  // `customer` comes after `returningCustomer`, so its country and identity win over the shared
  // defaults.
  const stored = { ...returningCustomer, ...customer, userToken, cartToken, lastUsedPaymentMethod };
  await start(page, { stored, switches });
  await openBag(page);
  await openCheckout(page);
}

for (const [method, customer, platform] of [
  ['klarna', mina, 'android'],
  ['alipay', kai, 'android'],
  ['applePay', mina, 'ios'],
] as const) {
  test(`${method}: two quick presses place one order, and no log contains the payment's secrets`, async ({
    page,
    request,
  }) => {
    await goToCheckout(page, request, customer, method, { platform });
    // The second click follows at once, so it can arrive before the app has reacted to the first.
    await payButton(page).dblclick();
    await expect(thanks(page)).toBeVisible();
    // An array in `toMatchObject` must also match in length, so a second order fails here.
    expect((await holds(page, customer)).orders).toMatchObject([{ payment: { method } }]);

    // Joins the recorded operations and the whole local storage into one text. Operations whose
    // names start with `cardPayments` or `stripeApplePay` are left out of the search.
    const recorded = await page.evaluate(() =>
      JSON.stringify([
        korvel?.record
          .all()
          .filter(({ operation }) => !/^(cardPayments|stripeApplePay)/.test(operation)),
        { ...localStorage },
      ]),
    );
    expect(recorded).not.toMatch(/pm_local|_secret_|safepay/);
  });
}

for (const [way, customer] of [
  ['a card', noor],
  ['Apple Pay', mina],
] as const) {
  test(`${way}: the app passes the link back from the bank to the payment provider`, async ({
    page,
    request,
  }) => {
    await goToCheckout(page, request, customer, '', { platform: 'ios' });
    await openDeepLink(page, 'korvel://safepay/?payment_intent=pi_local');
    // The app handles the link asynchronously, so the count is polled until the provider has been
    // called.
    await expect
      .poll(() => page.evaluate(() => korvel?.record.of('cardPayments.completeReturn').length))
      .toBe(1);
  });
}

test('a customer who closes the app while paying returns to the bag, and pays only once', async ({
  page,
  request,
}) => {
  await goToCheckout(page, request, mina, 'klarna');
  // This promise never settles, so the payment stays unfinished. It is created inside the page
  // because a promise can't be handed over from the test process.
  await page.evaluate(() =>
    korvel?.answerNext('cardPayments.confirmRedirectPayment', new Promise(() => {})),
  );
  await pay(page);
  // Waits for the confirmation to begin. Without this, the restart could come before the payment
  // and would test nothing.
  await expect
    .poll(() =>
      page.evaluate(() => korvel?.record.of('cardPayments.confirmRedirectPayment').length),
    )
    .toBe(1);
  await page.evaluate(() => korvel?.startWithLink('korvel://safepay/?payment_intent=pi_local'));

  // The bag opens by itself, and says that the order may exist.
  await expect(page.getByRole('alert').filter({ hasText: 'already in progress' })).toBeInViewport();
  await page.getByTestId('shoppingBagGoToCheckoutButton').click();
  await pay(page);
  await expect(thanks(page)).toBeVisible();
  // The customer went through payment twice, but the server must hold a single order.
  expect((await holds(page, mina)).orders).toHaveLength(1);
});

test("a card in the payment provider's form can be corrected, is checked by its bank, and pays", async ({
  page,
  request,
}) => {
  await goToCheckout(page, request, noor, '');
  await page.getByTestId('checkoutSelectPaymentOption').click();
  await page.getByTestId('paymentCreditCard').click();
  await page.getByTestId('paymentCardHolderNameInputBox').fill('Noor Haddad');
  const number = page.getByLabel('Card number', { exact: true });
  // Only the last digit is wrong. The check sum of the valid number is 8 + 6 + 2 + 4 + 0 = 20, a
  // multiple of ten, while this one gives 21.
  await number.fill('4000000000003221');
  await expect(page.getByText('Invalid card number.')).toBeVisible();
  await number.fill('4000000000003220');
  await page.getByLabel('Expiry date').fill('0349');
  await page.getByLabel('CVC').fill('123');
  await page.getByTestId('paymentAddCardButton').click();

  await expect(page.getByText('•••• 3220')).toBeVisible();
  await pay(page);
  await expect(thanks(page)).toBeVisible();
  expect((await holds(page, noor)).orders).toMatchObject([{ payment: { lastDigits: '3220' } }]);
  expect(await page.evaluate(() => korvel?.record.of('cardPayments.authenticate').length)).toBe(1);
  // Searches the complete record, including the `cardPayments` operations, for the first eight
  // digits of the card number.
  expect(await page.evaluate(() => JSON.stringify(korvel?.record.all()))).not.toContain('40000000');
});

test('a saved card pays if the customer chooses it instead of Apple Pay', async ({
  page,
  request,
}) => {
  await goToCheckout(page, request, mina, '', { platform: 'ios' });
  // Shows that Apple Pay is the current choice, so the saved card below really replaces it.
  await expect(page.getByTestId('checkoutApplePayIcon')).toBeVisible();
  await page.getByTestId('checkoutSelectPaymentOption').click();
  await page.getByTestId('onSelectSavedPaymentMethod').first().click();
  await verifyCard(page);
  await pay(page);
  await expect(thanks(page)).toBeVisible();
  expect((await holds(page, mina)).orders).toMatchObject([{ payment: { method: 'credit' } }]);
});
