import { expect, type Page } from '@playwright/test';

import { returningCustomer, start, test } from './fixtures';

const products = (page: Page) => page.getByTestId(/^productGridItem_/);

const openShop = async (page: Page) => {
  await page.getByTestId('homeShopButton').click();
  await expect(products(page).first()).toBeVisible();
};

test('a sale begins while the app is open, even if its dates are loaded only at the third try', async ({
  page,
  request,
}) => {
  const inSeconds = (seconds: number) => Date.now() + seconds * 1000;
  await request.post('/control/sales', {
    data: {
      publicStart: inSeconds(20),
      publicEnd: inSeconds(3600),
      privateStart: 0,
      privateEnd: 1,
    },
  });
  await request.post('/control/next-answers', {
    data: { operation: 'getSalesInfo', status: 503, times: 2 },
  });
  await start(page, { stored: returningCustomer });
  await openShop(page);
  const reduced = products(page).filter({ hasText: /\$\d+.*\$\d+/ });
  await expect(reduced).toHaveCount(0);
  await expect(reduced.first()).toBeVisible({ timeout: 30_000 });

  // Because of the sale, the app fetches the home page again.
  await page.getByTestId('homeHomeButton').click();
  await expect
    .poll(() => page.evaluate(() => korvel?.record.of('quentaBridge.refreshHomePage').length))
    .toBeGreaterThan(0);
});

test('a screen that fails to load can be retried, and does not affect other screens', async ({
  page,
  expectError,
}) => {
  expectError('ProductListingScreen');
  const module = /ProductListingScreen-.*\.js/;
  await page.route(module, (route) => route.abort());
  await start(page, { stored: returningCustomer });
  await page.getByTestId('homeShopButton').click();
  const retry = page.getByTestId('screenFailureRetry');
  await retry.click();
  await expect(retry).toBeVisible();
  await page.getByTestId('homeHomeButton').click();
  await expect(page.getByTestId('homeSearchButton')).toBeVisible();

  await page.unroute(module);
  await page.getByTestId('homeShopButton').click();
  await retry.click();
  await expect(products(page).first()).toBeVisible();
});

test('the customer can retry products that failed to load', async ({ page, request }) => {
  await request.post('/control/next-answers', {
    // The app repeats failed requests by itself, but not those with an answer.
    data: { operation: 'getProducts', server: 'catalogue', data: { products: null }, times: 0 },
  });
  await start(page, { stored: returningCustomer });
  await page.getByTestId('homeShopButton').click();
  await expect(page.getByTestId('loadFailure')).toBeVisible();
  await request.post('/control/reset');
  await page.getByTestId('loadFailureRetry').click();
  await expect(products(page).first()).toBeVisible();
});

test('an offline shop shows an error, and loads its products when the connection returns', async ({
  page,
}) => {
  await start(page, { stored: returningCustomer });
  await openShop(page);
  await page.evaluate(() => korvel?.offline());
  await page.getByTestId('plpMenswearButton').click();
  const failure = page.getByTestId('loadFailure');
  await expect(failure).toContainText('No Internet connection.');
  await page.getByTestId('homeShopButton').click();
  await page.getByTestId('loadFailureRetry').click();
  await expect(failure).toContainText('No Internet connection.');
  await page.evaluate(() => korvel?.offline(false));
  await expect(products(page).first()).toBeVisible();
});

const typedBySomebody = {
  'invalid sale dates': {
    isDeprecateGetSaleInfoEnabled: true,
    multivariatePublicSaleDates: '{"startDate":20270101,"endDate":{}}',
  },
  'a deprecated version without a number': { appVersionThatIsDeprecated: 'off' },
  'settings in a wrong format': {
    markdownSortValue: '{"field":5}',
    multivariateMobileRetryOperations: '[1,null]',
    multivariateMobileCloudinaryImageFormatConfig: '{"mediumProductCard":7}',
  },
};

for (const [name, flags] of Object.entries(typedBySomebody)) {
  test(`the shop opens with ${name}`, async ({ page }) => {
    await start(page, { stored: returningCustomer, switches: { flags } });
    await openShop(page);
  });
}

test('the shop opens even if Remote Config never answers', async ({ page }) => {
  await page.addInitScript(() => {
    addEventListener('DOMContentLoaded', () => {
      const never = Array.from({ length: 50 }, () => new Promise(() => {}));
      korvel?.answerNext('remoteConfig.fetchAndActivate', ...never);
    });
  });
  await start(page, { stored: returningCustomer });
  await openShop(page);
  const asked = () => page.evaluate(() => korvel?.server.requests('getSalesInfo'));
  await expect.poll(asked).not.toEqual([]);
});
