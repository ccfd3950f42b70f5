import { expect, type Page } from '@playwright/test';

import { expectScreen, follow, returningCustomer, start, test } from './phone';

const bagButton = (page: Page) => page.getByTestId('pdpShoppingBagLink');
const sizes = (page: Page) => page.getByTestId('actionItem');

test.beforeEach(({ page }) => start(page, { stored: returningCustomer }));

test('a size is in the bag with two taps, though nothing but the product answers', async ({
  page,
}) => {
  const companions = ['getProductStock', 'getProductSizeChart', 'getProductShippingDuties'];
  await page.evaluate(
    (operations) =>
      korvel?.server.answerNext(
        operations.map((operation) => ({ operation, times: 0, status: 500 })),
      ),
    companions,
  );
  await page.getByTestId('homeShopButton').click();
  await page.getByTestId('productGridItem_2').click();
  await expectScreen(page, 'ProductDetail');
  await expect(bagButton(page)).toHaveText('Bag 00');
  await page.getByTestId('pdpAddToBagButton').click();
  await sizes(page).and(page.locator(':enabled')).first().click();
  await expect(page.getByTestId('pdpAddToBagBanner')).toBeVisible();
  await expect(bagButton(page)).toHaveText('Bag 01');
});

test('a link to a product that is gone leads to its brand', async ({ page }) => {
  await follow(page, 'https://www.korvel.example/fr-ca/femmes/produit/ulla-ferrand/jupe/999');
  await expectScreen(page, 'ProductListing');
  await expect(page.getByTestId('removeFilterTag')).toHaveText('Ulla Ferrand');
});

test('without a connection the page stays open, and is complete once it is back', async ({
  page,
}) => {
  await page.getByTestId('homeShopButton').click();
  await expect(page.getByTestId('productGridItem_2')).toBeVisible();
  await page.evaluate(() => korvel?.offline());
  await page.getByTestId('productGridItem_2').click();
  await page.getByTestId('pdpAddToBagButton').click();
  await expect(page.getByTestId('loadFailure').and(page.locator(':visible'))).toBeVisible();
  await page.evaluate(() => korvel?.offline(false));
  await expect(sizes(page).first()).toBeVisible();
});
