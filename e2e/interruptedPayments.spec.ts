import { expect, type APIRequestContext, type Page } from '@playwright/test';

import { createSessionToken } from '../local/commerce/sessionToken';
import { listSellableSkus } from '../local/data/sellableSkus';
import type { Switches } from '../src/platform/switches.web';
import { verifyCard } from './cardFields';
import { fillBag, openBag, openCheckout, pay, returningCustomer, start, test } from './phone';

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

/** From a bag with one piece to a priced checkout with the way of paying that the customer used last. */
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
  test(`${method} in ${customer.country}: who closes the app during ${operation} reads so in the bag, once`, async ({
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

test('a price that is new to the customer is not ordered by quick taps', async ({
  page,
  request,
}) => {
  await goToCheckout(page, request, vera, 'paypal');
  const button = part(page, 'PlaceOrderButton');
  await expect(button).toBeEnabled();
  const total = part(page, 'OrderTotalText');
  const before = (await total.textContent()) ?? '';
  await page.evaluate(() => korvel?.server.set({ automaticCode: 'ATELIER20' }));
  // Prices are asked for anew when the customer returns to the app.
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

test('who keeps tapping while the bag is read anew orders nothing twice', async ({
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
  // The bag's own button lies at the same place.
  const { x, y, width, height } = (await button.boundingBox()) ?? noBox;
  const end = Date.now() + 6000;
  while (Date.now() < end) {
    await page.touchscreen.tap(x + width * 0.75, y + height / 2);
    await page.waitForTimeout(130);
  }
  await expect(inProgress(page)).toBeInViewport();
  expect((await holds(page, mina)).orders).toHaveLength(1);
});
