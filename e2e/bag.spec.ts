import { expect, type Locator, type Page } from '@playwright/test';

import { listSellableSkus } from '../local/data/sellableSkus';
import { accountOfMina, fillBag, follow, returningCustomer, start, test } from './phone';

const bagLink = 'https://www.korvel.example/en-ca/shopping-bag';

const skus = listSellableSkus().slice(0, 4);

const rows = (page: Page) => page.getByTestId(/^shoppingBagGoToDetails_/);
const button = (page: Page, name: string) => page.getByTestId(`shoppingBag${name}`);
const toast = (page: Page, text: string) => page.getByRole('alert').filter({ hasText: text });

/** Two taps at one place, faster than the bag can change beneath them. */
async function tapTwice(page: Page, target: Locator) {
  await target.scrollIntoViewIfNeeded();
  const box = await target.boundingBox();
  if (!box) throw new Error('There is nothing to tap');
  const middle = [box.x + box.width / 2, box.y + box.height / 2] as const;
  // Together, or a busy machine would make two presses of them.
  await Promise.all([page.touchscreen.tap(...middle), page.touchscreen.tap(...middle)]);
}

test('a bag is whole after a start without a connection, a new country and a login', async ({
  page,
  request,
}) => {
  const cartToken = await fillBag(request, skus);
  const stored = { ...returningCustomer, country: 'ca', cartToken };
  await start(page, { stored, switches: { offline: true } });
  await follow(page, bagLink);
  await expect(page.getByTestId('loadFailure')).toBeVisible();
  await expect(page.getByText('Your shopping bag is empty.')).toBeHidden();
  await page.evaluate(() => korvel?.offline(false));
  await expect(rows(page)).toHaveCount(4);

  const restart = async (values: Record<string, unknown>) => {
    await page.evaluate((changed) => {
      for (const [key, value] of Object.entries(changed)) {
        localStorage.setItem(`keyValueStore/${key}`, JSON.stringify(value));
      }
    }, values);
    await page.goto('/');
    await expect(page.getByTestId('homeBagButton')).toHaveAccessibleName('Bag 04');
    await follow(page, bagLink);
    await expect(rows(page)).toHaveCount(4);
  };
  await restart({ country: 'jp' });
  await expect(button(page, 'TotalLabel')).toContainText('JPY');
  await expect(button(page, 'TotalEstimateLabel')).toContainText('JPY');
  // Her parcels go to Canada.
  await restart(accountOfMina());
  await expect(button(page, 'TotalLabel')).toContainText('CAD');
  await expect(button(page, 'TotalEstimateLabel')).toContainText('CAD');
});

test('a piece is removed and brought back once, however fast it is pressed', async ({
  page,
  request,
}) => {
  const stored = { ...returningCustomer, country: 'ca', cartToken: await fillBag(request, skus) };
  await start(page, { stored });
  await follow(page, bagLink);
  await expect(rows(page)).toHaveCount(4);
  const total = await button(page, 'TotalEstimateLabel').textContent();

  await tapTwice(page, button(page, 'ItemRemove').nth(1));
  const undo = toast(page, 'removed').locator('..').getByRole('button');
  await expect(undo).toBeVisible();
  await expect(rows(page)).toHaveCount(3);
  await tapTwice(page, undo);
  await expect(rows(page)).toHaveCount(4);
  await expect(undo).toBeHidden();
  await expect(button(page, 'TotalEstimateLabel')).toHaveText(total ?? '');
  const { length } = [await page.evaluate(() => korvel?.server.requests('addItemsToCart'))].flat();
  expect(length).toBe(1);
});
