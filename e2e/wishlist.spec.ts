import { expect, type Page } from '@playwright/test';

import { listSellableSkus } from '../local/data/sellableSkus';
import {
  storedLoginOfMina,
  expectScreen,
  fillBag,
  openDeepLink,
  returningCustomer,
  start,
  test,
} from './fixtures';

const button = (page: Page, name: string) => page.getByTestId(`wishlist${name}`);
const wishes = (page: Page) => page.getByTestId(/^wishlistProduct_/);

test('only the available ones of the selected wishes move to the bag, and can be ordered', async ({
  page,
  request,
}) => {
  const cartToken = await fillBag(request, listSellableSkus().slice(0, 1));
  await start(page, {
    stored: { ...returningCustomer, country: 'ca', ...storedLoginOfMina(), cartToken },
  });
  await openDeepLink(page, 'https://www.korvel.example/en-ca/account/wishlist');

  // Mina can't move all her wishes to the bag, because some are sold out.
  await button(page, 'EditButton').tap();
  const all = await wishes(page).count();
  await button(page, 'SelectAllButton').tap();
  await expect(button(page, 'RemoveButton')).toHaveText(`Remove 0${all}`);
  const left = Number(/\d+/.exec((await button(page, 'MoveToBagButton').textContent()) ?? ''));
  expect(left).toBeGreaterThan(1);
  expect(left).toBeLessThan(all);

  await button(page, 'MoveToBagButton').tap();
  await expect(page.getByText(`${left} items moved to Bag.`)).toBeVisible();
  await expect(wishes(page)).toHaveCount(all - left);
  // One more than was moved, because the bag already had an item.
  await expect(page.getByRole('button', { name: `Bag 0${left + 1}` }).last()).toBeVisible();
  await page.getByRole('button', { name: 'Checkout' }).tap();
  await expectScreen(page, 'StartCheckout');
  await expect(page.getByTestId(/^checkoutProductNameText/)).toHaveCount(left + 1);
});

test('an offline wishlist shows an error, loads when the connection returns, and can be emptied at once', async ({
  page,
}) => {
  await start(page, { stored: { ...returningCustomer, country: 'ca', ...storedLoginOfMina() } });
  await expectScreen(page, 'Home');
  await page.evaluate(() => korvel?.offline());
  await openDeepLink(page, 'https://www.korvel.example/en-ca/account/wishlist');
  await expect(page.getByTestId('loadFailure').last()).toContainText('No Internet connection.');
  await page.evaluate(() => korvel?.offline(false));
  await expect(wishes(page).first()).toBeVisible();

  await button(page, 'EditButton').tap();
  await button(page, 'SelectAllButton').tap();
  await button(page, 'RemoveButton').tap();
  await expect(wishes(page)).toHaveCount(0);
});
