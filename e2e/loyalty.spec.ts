import { expect, type Page } from '@playwright/test';

import { listSellableSkus } from '../local/data/sellableSkus';
import {
  storedLoginOfMina,
  expectScreen,
  fillBag,
  openBag,
  openCheckout,
  pay,
  returningCustomer,
  start,
  test,
} from './fixtures';

const stored = { ...returningCustomer, country: 'ca', ...storedLoginOfMina() };

const openProgramme = async (page: Page) => {
  await start(page, { stored });
  await page.getByTestId('homeProfileButton').tap();
  await page.getByTestId('profileLoyaltyHeading').tap();
  await expectScreen(page, 'LoyaltyDashboard');
};

test('a points history that failed to load can be retried, and its entries lead to the orders', async ({
  page,
}) => {
  await openProgramme(page);
  await page.evaluate(() =>
    korvel?.server.answerNext({ operation: 'GetLoyaltyPointsHistory', status: 400 }),
  );
  await page.getByRole('button', { name: 'Points History' }).tap();
  // Uses the keyboard, because `isDoubleTap` ignores a second quick tap at the same place.
  await page.getByTestId('loadFailureRetry').press('Enter');

  const orders = page.getByRole('link', { name: /^#K/ });
  await expect.poll(() => orders.count()).toBeGreaterThan(10);
  const number = (await orders.last().textContent()) ?? '';
  await orders.last().tap();
  await expect(page.getByTestId('orderDetailsID')).toHaveText(number);
});

test('a programme that failed to load is requested again, and its details of service can be retried', async ({
  page,
}) => {
  await start(page, { stored, switches: { flags: { isMobileLoyaltyV2Enabled: false } } });
  await page.evaluate(async () => {
    await korvel?.server.answerNext({ operation: 'GetLoyaltyProfile', status: 400 });
    await korvel?.server.answerNext({ operation: 'GetLoyaltyStaticContent', status: 400 });
  });
  await page.getByTestId('homeProfileButton').tap();
  await page.getByRole('button', { name: /^KORVEL\+.*level 2/i }).tap();
  await page.getByTestId('detailsOfServiceButton').tap();
  await page.getByTestId('loadFailureRetry').tap();
  await expect(page.getByText('For all members')).toBeVisible();
});

const failures = [
  { name: 'the shop fails', answer: { status: 500, times: 0 } },
  { name: 'the shop refuses the profile', answer: { refusal: { message: 'Down' }, times: 0 } },
];

for (const { name, answer } of failures) {
  test(`while ${name}, the profile and the KORVEL+ page show an error`, async ({ page }) => {
    await start(page, { stored });
    await page.evaluate(
      (next) => korvel?.server.answerNext({ operation: 'GetLoyaltyProfileV2', ...next }),
      answer,
    );
    await page.getByTestId('homeProfileButton').tap();
    const failure = page.getByTestId('loadFailure');
    await expect(failure).toContainText('Something went wrong. Try again.');
    await page.getByTestId('profileLoyaltyHeading').tap();
    await expectScreen(page, 'LoyaltyDashboard');
    await expect(failure.last()).toContainText('Something went wrong. Try again.');
    await page.evaluate(() => korvel?.server.reset());
    await expect(page.getByTestId('loyaltyPerksGrid')).toBeVisible();
    await page.getByTestId('backButton').tap();
    await expect(page.getByTestId('profileLoyaltyHeading')).toContainText('Level 2');
  });
}

test('the profile of a customer outside KORVEL+ shows neither the programme nor an error', async ({
  page,
}) => {
  await start(page, { stored });
  await page.evaluate(() =>
    korvel?.server.answerNext({
      operation: 'GetLoyaltyProfileV2',
      data: { getLoyaltyProfileV2: null },
      times: 0,
    }),
  );
  await page.getByTestId('homeProfileButton').tap();
  await expect(page.getByTestId('profileWishlistHeading')).toBeVisible();
  await expect(page.getByTestId('profileLoyaltyHeading')).toHaveCount(0);
  await expect(page.getByTestId('loadFailure')).toHaveCount(0);
});

test('after an offline start, the profile shows KORVEL+ when the connection returns', async ({
  page,
}) => {
  await start(page, { stored, switches: { offline: true } });
  await page.getByTestId('homeProfileButton').tap();
  await expectScreen(page, 'Profile');
  await expect(page.getByTestId('profileLoyaltyHeading')).toHaveCount(0);
  await page.evaluate(() => korvel?.offline(false));
  await expect(page.getByTestId('profileLoyaltyHeading')).toContainText('Level 2');
});

test('an offline KORVEL+ page shows an error, and loads when the connection returns', async ({
  page,
}) => {
  await start(page, { stored });
  await expectScreen(page, 'Home');
  await page.evaluate(() => korvel?.offline());
  await page.getByTestId('homeProfileButton').tap();
  await page.getByTestId('profileLoyaltyHeading').tap();
  await expectScreen(page, 'LoyaltyDashboard');
  await expect(page.getByTestId('loadFailure').last()).toContainText('No Internet connection.');
  await page.evaluate(() => korvel?.offline(false));
  await expect(page.getByTestId('loyaltyPerksGrid')).toBeVisible();

  // Mina may see the private sale, and one of her perks links to it.
  await page.getByRole('button', { name: 'Shop now' }).first().tap();
  await expect(page.getByRole('checkbox', { name: 'Private sale' })).toBeChecked();
});

test('the checkout shows the points for an order even before KORVEL+ has answered', async ({
  page,
  request,
}) => {
  const cartToken = await fillBag(request, listSellableSkus().slice(0, 1));
  await start(page, { stored: { ...stored, cartToken } });
  await page.evaluate(() =>
    korvel?.server.answerNext({ operation: 'GetLoyaltyProfileV2', held: 'answer', times: 0 }),
  );
  await openBag(page);
  await page.getByTestId('shoppingBagGoToCheckoutButton').click();
  await expect(page.getByText(/^Get \d+ points with this purchase\.$/)).toBeVisible();
});

test('after an order, the profile shows the new points', async ({ page, request }) => {
  const cartToken = await fillBag(request, listSellableSkus().slice(0, 1));
  await start(page, { stored: { ...stored, cartToken, lastUsedPaymentMethod: 'klarna' } });
  await openBag(page);
  // The checkout fetches the points before the order. Afterwards, the profile must show the new ones.
  await openCheckout(page);
  await pay(page);
  await page.getByRole('button', { name: 'Done' }).click();
  await page.getByTestId('homeProfileButton').click();

  const query = `{ getLoyaltyProfileV2(customerId: 1001, languageCode: "en", countryCode: "ca") { points { active pending } } }`;
  const headers = { token: stored.userToken };
  const answer = await request.post('/graphql/commerce', { headers, data: { query } });
  const { active, pending } = (await answer.json()).data.getLoyaltyProfileV2.points;
  await expect(page.getByText(`${pending} points pending`)).toBeVisible();
  await expect(page.getByText(String(active), { exact: true })).toBeVisible();
});
