import { expect, type APIRequestContext, type Page } from '@playwright/test';

import { createSessionToken } from '../local/commerce/sessionToken';
import { listSellableSkus } from '../local/data/sellableSkus';
import type { Switches } from '../src/platform/switches.web';
import { verifyCard } from './cardFields';
import {
  expectScreen,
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
const vera = { customerId: 1004, customerEmail: 'vera@korvel.example', country: 'us' };
const lian = { customerId: 1006, customerEmail: 'lian@korvel.example', country: 'cn' };
const kai = { customerId: 1007, customerEmail: 'kai@korvel.example', country: 'hk' };

const noBox = { x: 0, y: 0, width: 0, height: 0 };
const part = (page: Page, name: string) => page.getByTestId(`checkout${name}`);
const inProgress = (page: Page) =>
  page.getByRole('alert').filter({ hasText: 'This transaction is already in progress.' });
const holds = (page: Page, { customerEmail }: typeof mina) =>
  page.evaluate((email) => korvel?.server.customer(email), customerEmail) as Promise<{
    orders: unknown[];
    bag: string[];
  }>;

/** Opens the checkout with one item, and with this payment method stored as the last one used. */
async function goToCheckout(
  page: Page,
  request: APIRequestContext,
  customer: typeof mina,
  lastUsedPaymentMethod: string,
  switches: Partial<Switches> = {},
) {
  const { customerId, customerEmail } = customer;
  const { token: userToken } = createSessionToken(customerId, customerEmail, Date.now());
  const cartToken = await fillBag(request, [sku]);
  const stored = { ...returningCustomer, ...customer, userToken, cartToken, lastUsedPaymentMethod };
  await start(page, { stored, switches });
  await openBag(page);
  await openCheckout(page);
  if (lastUsedPaymentMethod !== 'credit') return;
  await verifyCard(page);
}

for (const [method, customer, operation, made, platform] of [
  ['credit', mina, 'PlaceOrderCredit', 1, 'android'],
  ['applePay', mina, 'PlaceOrderApplePay', 1, 'ios'],
  ['klarna', mina, 'ConfirmOrder', 1, 'android'],
  ['alipay', kai, 'ConfirmOrder', 1, 'android'],
  ['alipay', lian, 'PlaceOrderAlipay', 0, 'android'],
  ['paypal', mina, 'PlaceOrderPayPal', 0, 'android'],
] as const) {
  test(`${method} in ${customer.country}: if the app is closed during ${operation}, the bag mentions the payment once`, async ({
    page,
    request,
  }) => {
    await goToCheckout(page, request, customer, method, { platform });
    await page.evaluate(
      (name) => korvel?.server.answerNext({ operation: name, held: 'answer' }),
      operation,
    );
    if (method === 'applePay') await part(page, 'PlaceOrderButton').click();
    else await pay(page);
    const asked = () => page.evaluate((name) => korvel?.server.requests(name), operation);
    await expect.poll(asked).toHaveLength(1);
    await page.reload();

    await page.getByTestId('homeBagButton').click();
    await expect(inProgress(page)).toBeInViewport();
    expect((await holds(page, customer)).orders).toHaveLength(made);
    await expect(page.getByTestId('shoppingBagGoToCheckoutButton')).toHaveCount(1 - made);
    expect((await holds(page, customer)).bag).toHaveLength(1 - made);

    await page.reload();
    await page.getByTestId('homeBagButton').click();
    await expect(page.getByTestId('shoppingBagHeading')).toBeInViewport();
    await expect(inProgress(page)).toBeHidden();
  });
}

test('quick taps place no order at a price that the customer has not seen yet', async ({
  page,
  request,
}) => {
  await goToCheckout(page, request, vera, 'paypal');
  const button = part(page, 'PlaceOrderButton');
  await expect(button).toBeEnabled();
  const total = part(page, 'OrderTotalText');
  const before = (await total.textContent()) ?? '';
  await page.evaluate(() => korvel?.server.set({ automaticCode: 'ATELIER20' }));
  // The app requests new prices when the customer returns to it.
  await page.evaluate(() => korvel?.leaveApp());
  await page.evaluate(() => korvel?.returnToApp());
  const { x, y, width, height } = (await button.boundingBox()) ?? noBox;
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2);
  await tap();
  await expect(total).not.toHaveText(before);
  await tap();
  await tap();
  expect(await page.evaluate(() => korvel?.server.requests('PlaceOrderPayPal'))).toEqual([]);
  await pay(page);
  await expect(page.frameLocator('iframe').getByText('Pay now')).toBeVisible();
});

test('repeated taps while the bag is fetched again place no second order', async ({
  page,
  request,
}) => {
  await goToCheckout(page, request, mina, 'klarna');
  const button = part(page, 'PlaceOrderButton');
  await expect(button).toBeEnabled();
  await page.evaluate(async () => {
    await korvel?.server.answerNext({ operation: 'ConfirmOrder', done: true, noAnswer: true });
    await korvel?.server.answerNext({ operation: 'GetCart', delay: 1500, times: 0 });
  });
  // Keeps tapping while the bag opens. Its checkout button, which is at the same place, must ignore the taps.
  const { x, y, width, height } = (await button.boundingBox()) ?? noBox;
  const end = Date.now() + 6000;
  while (Date.now() < end) {
    await page.touchscreen.tap(x + width * 0.75, y + height / 2);
    await page.waitForTimeout(130);
  }
  await expect(inProgress(page)).toBeInViewport();
  expect((await holds(page, mina)).orders).toHaveLength(1);
});

const thanks = (page: Page) => page.getByText('Thank you for shopping');
const bagLink = 'https://www.korvel.example/en-ca/shopping-bag';

/**
 * Presses the pay button. The local shop places the order, but holds back its answer. With `held: 'request'`,
 * it holds back the request instead.
 */
async function payUnanswered(page: Page, operation: string, answer: object = {}) {
  await page.evaluate((next) => korvel?.server.answerNext({ held: 'answer', ...next }), {
    ...{ operation, ...answer },
  });
  await pay(page);
  const asked = () => page.evaluate((name) => korvel?.server.requests(name), operation);
  await expect.poll(asked).toHaveLength(1);
}

async function logIn(page: Page, email: string, password: string) {
  await page.getByTestId('profileLoginButton').press('Enter');
  await page.getByTestId('loginEmailInputbox').fill(email);
  await page.getByTestId('loginPasswordInputbox').fill(password);
  await page.getByTestId('loginPasswordInputbox').press('Enter');
  await page.getByTestId('profileLogoutButton').waitFor();
}

for (const [method, operation, next] of [
  ['credit', 'PlaceOrderCredit', 'another customer'],
  ['klarna', 'ConfirmOrder', 'a guest'],
] as const) {
  test(`${method}: an order that is confirmed after a logout is not shown to ${next}`, async ({
    page,
    request,
  }) => {
    await goToCheckout(page, request, mina, method);
    await payUnanswered(page, operation);
    await openDeepLink(page, 'korvel:///en-ca/women/products?colors=Black');
    await expectScreen(page, 'ProductListing');
    await page.getByTestId('homeProfileButton').click();
    await page.getByTestId('profileLogoutButton').click();
    await page.getByTestId('profileLoginButton').waitFor();
    if (next === 'another customer') await logIn(page, 'theo@korvel.example', 'Theo-2026');
    await openDeepLink(page, 'https://www.korvel.example/en-ca/women/product/any/name/100388');
    await page.getByTestId('pdpAddToBagButton').click();
    await expect(page.getByTestId('pdpAddToBagBanner')).toBeVisible();

    const answered = page.waitForResponse(
      (response) => response.request().postData()?.includes(operation) ?? false,
    );
    await page.evaluate(() => korvel?.server.release());
    await (await answered).finished();
    // Gives the app time to react to the answer.
    await page.waitForTimeout(1000);
    await expect(thanks(page)).toHaveCount(0);
    await openDeepLink(page, bagLink);
    await expect(page.getByTestId('shoppingBagGoToCheckoutButton')).toBeInViewport();
    await expect(inProgress(page)).toHaveCount(0);
    expect((await holds(page, mina)).orders).toHaveLength(1);
  });
}

test('a customer whose session ends during an order still sees the confirmation', async ({
  page,
  request,
}) => {
  await goToCheckout(page, request, mina, 'klarna');
  await payUnanswered(page, 'ConfirmOrder');
  // Back does nothing while the order is being confirmed.
  await page.goBack();
  await page.evaluate(async () => {
    await korvel?.server.endSessions();
    await korvel?.server.release();
  });
  await expect(page.getByRole('alert')).toContainText('Your session has expired.');
  await expect(thanks(page)).toBeInViewport();
  expect((await holds(page, mina)).orders).toHaveLength(1);
});

for (const [method, operation] of [
  ['klarna', 'ConfirmOrder'],
  ['credit', 'PlaceOrderCredit'],
] as const) {
  test(`${method}: a payment that succeeds after a restart of the app is not repeated`, async ({
    page,
    request,
  }) => {
    await goToCheckout(page, request, mina, method);
    await payUnanswered(page, operation, { held: 'request' });
    await page.reload();
    await openBag(page);
    await expect(inProgress(page)).toBeInViewport();
    await openCheckout(page);
    if (method === 'credit') await verifyCard(page);

    await page.evaluate(() => korvel?.server.release());
    await expect.poll(async () => (await holds(page, mina)).orders).toHaveLength(1);
    await pay(page);
    await expect(inProgress(page)).toBeInViewport();
    expect((await holds(page, mina)).orders).toHaveLength(1);
  });
}

test('a customer who has left PayPal orders the same bag three hours later, without a word about it', async ({
  page,
  request,
}) => {
  await goToCheckout(page, request, mina, 'paypal');
  await pay(page);
  await page.getByRole('button', { name: 'Cancel' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Confirm' }).click();
  await expect(page.getByRole('alert')).toContainText('Something went wrong.');
  await page.evaluate(() => korvel?.clock(new Date(Date.now() + 3 * 3_600_000).toISOString()));
  await page.reload();

  await openBag(page);
  await openCheckout(page);
  await pay(page);
  await page.frameLocator('iframe').getByText('Pay now').click();
  await expect(thanks(page)).toBeInViewport();
  await expect(inProgress(page)).toHaveCount(0);
  expect((await holds(page, mina)).orders).toHaveLength(1);
});

for (const [end, answer] of [
  ['placed', {}],
  ['unknown', { done: true, noAnswer: true }],
] as const) {
  test(`an order that is ${end} when the phone closes the app in the background is mentioned in the bag`, async ({
    page,
    request,
  }) => {
    await goToCheckout(page, request, mina, 'klarna');
    await payUnanswered(page, 'ConfirmOrder', answer);
    await page.evaluate(async () => {
      korvel?.leaveApp();
      await korvel?.server.release();
    });
    await expect(end === 'placed' ? thanks(page) : inProgress(page)).toBeAttached();
    // In the foreground, the message would count as read after this time.
    await page.waitForTimeout(1500);
    await page.reload();
    await openBag(page);
    await expect(inProgress(page)).toBeInViewport();
    expect((await holds(page, mina)).orders).toHaveLength(1);
  });
}

test('after a pending payment and a lost session, an item that a guest adds stays in the bag', async ({
  page,
  request,
}) => {
  await goToCheckout(page, request, mina, 'klarna');
  await page.evaluate(() =>
    korvel?.server.answerNext({
      operation: 'ConfirmOrder',
      refusal: { message: 'E5', errorType: 'PaymentPending' },
    }),
  );
  await pay(page);
  await expect(page.getByRole('alert')).toContainText('Something went wrong.');
  await openDeepLink(page, 'https://www.korvel.example/en-ca/women/product/any/name/100388');
  await page.evaluate(async () => {
    await korvel?.server.endSessions();
    // New flags make the app fetch its content again.
    korvel?.flag('isTwoColumnEnabled', true);
  });
  await expect(page.getByRole('alert')).toContainText('Your session has expired.');
  await page.getByTestId('pdpAddToBagButton').click();
  await expect(page.getByTestId('pdpAddToBagBanner')).toBeVisible();
  await openDeepLink(page, bagLink);
  await expect(inProgress(page)).toBeInViewport();
  await page.waitForTimeout(1000);
  await expect(page.getByTestId('shoppingBagGoToCheckoutButton')).toBeInViewport();
});
