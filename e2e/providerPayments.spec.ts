import { expect, type APIRequestContext, type Page } from '@playwright/test';

import { createSessionToken } from '../local/commerce/sessionToken';
import { listSellableSkus } from '../local/data/sellableSkus';
import type { Switches } from '../src/platform/switches.web';
import { fillBag, returningCustomer, start, test } from './phone';

const [sku = ''] = listSellableSkus();
const mina = { customerId: 1001, customerEmail: 'mina@korvel.example', country: 'ca' };
const lian = { customerId: 1006, customerEmail: 'lian@korvel.example', country: 'hk' };

const payButton = (page: Page) => page.getByTestId('checkoutPlaceOrderButton');
const thanks = (page: Page) => page.getByTestId('orderConfirmationOrderTotal');
const holds = (page: Page, { customerEmail }: typeof mina) =>
  page.evaluate((email) => korvel?.server.customer(email), customerEmail) as Promise<{
    orders: { payment: { method: string } }[];
    bag: string[];
  }>;

/** A priced checkout with the way of paying that the customer used last. */
async function goToCheckout(
  page: Page,
  request: APIRequestContext,
  customer: typeof mina,
  lastUsedPaymentMethod: string,
  switches: Partial<Switches> = {},
) {
  const cartToken = await fillBag(request, [sku]);
  const userToken = createSessionToken(
    customer.customerId,
    customer.customerEmail,
    Date.now(),
  ).token;
  const stored = { ...returningCustomer, ...customer, userToken, cartToken, lastUsedPaymentMethod };
  await start(page, { stored, switches });
  await page.getByTestId('homeBagButton').click();
  await page.getByTestId('shoppingBagGoToCheckoutButton').click();
  await expect(payButton(page)).toBeVisible();
}

for (const [method, customer, platform] of [
  ['klarna', mina, 'android'],
  ['alipay', lian, 'android'],
  ['applePay', mina, 'ios'],
] as const) {
  test(`${method}: two quick presses pay one order, and nobody else hears what paid`, async ({
    page,
    request,
  }) => {
    await goToCheckout(page, request, customer, method, { platform });
    await payButton(page).dblclick();
    await expect(thanks(page)).toBeVisible();
    expect((await holds(page, customer)).orders).toMatchObject([{ payment: { method } }]);

    const told = await page.evaluate(() =>
      JSON.stringify([
        korvel?.record
          .all()
          .filter(({ operation }) => !/^(cardPayments|stripeApplePay)/.test(operation)),
        { ...localStorage },
      ]),
    );
    expect(told).not.toMatch(/pm_local|_secret_|safepay/);
  });
}

test('whoever closes the app while paying finds the bag, and pays once', async ({
  page,
  request,
}) => {
  await goToCheckout(page, request, mina, 'klarna');
  await page.evaluate(() =>
    korvel?.answerNext('cardPayments.confirmRedirectPayment', new Promise(() => {})),
  );
  await payButton(page).click();
  await expect
    .poll(() =>
      page.evaluate(() => korvel?.record.of('cardPayments.confirmRedirectPayment').length),
    )
    .toBe(1);
  await page.evaluate(() => korvel?.startWithLink('korvel://safepay/?payment_intent=pi_local'));

  await page.getByTestId('homeBagButton').click();
  await page.getByTestId('shoppingBagGoToCheckoutButton').click();
  await payButton(page).click();
  await expect(thanks(page)).toBeVisible();
  expect((await holds(page, mina)).orders).toHaveLength(1);
});
