import { expect, type Page } from '@playwright/test';

import { accountOfMina, expectScreen, returningCustomer, start, test } from './phone';

const openProgramme = async (page: Page) => {
  await start(page, { stored: { ...returningCustomer, country: 'ca', ...accountOfMina() } });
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
