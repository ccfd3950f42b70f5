import { expect, type Page } from '@playwright/test';

import { accountOfMina, expectScreen, returningCustomer, start, test } from './phone';

const stored = { ...returningCustomer, country: 'ca', ...accountOfMina() };

const openProgramme = async (page: Page) => {
  await start(page, { stored });
  await page.getByTestId('homeProfileButton').tap();
  await page.getByTestId('profileLoyaltyHeading').tap();
  await expectScreen(page, 'LoyaltyDashboard');
};

test('a points history that could not be loaded is tried again, and leads to its orders', async ({
  page,
}) => {
  await openProgramme(page);
  await page.evaluate(() =>
    korvel?.server.answerNext({ operation: 'GetLoyaltyPointsHistory', status: 400 }),
  );
  await page.getByRole('button', { name: 'Points History' }).tap();
  await page.getByTestId('loadFailureRetry').tap();

  const orders = page.getByRole('link', { name: /^#K/ });
  await expect.poll(() => orders.count()).toBeGreaterThan(10);
  await orders.last().tap();
  await expectScreen(page, 'OrderDetails');
});

test('a programme that failed to load comes after all, and so do its details of service', async ({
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
