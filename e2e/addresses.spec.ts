import { expect, type APIRequestContext, type Page } from '@playwright/test';

import { createSessionToken } from '../local/commerce/sessionToken';
import { listSellableSkus } from '../local/data/sellableSkus';
import type { Switches } from '../src/platform/switches.web';
import { accountOfMina, fillBag, openBag, returningCustomer, start, test } from './phone';

/** Has no address yet. */
const accountOfTheo = () => ({
  customerId: 1002,
  customerEmail: 'theo@korvel.example',
  userToken: createSessionToken(1002, 'theo@korvel.example', Date.now()).token,
});

const shipping = (page: Page) => page.getByTestId('checkoutAddShippingAddressOption');
const total = (page: Page) => page.getByTestId('checkoutOrderTotalText');
const field = (page: Page, name: string) => page.getByTestId(`shipping${name}InputBox`);
const opener = (page: Page, name: string) => page.getByRole('button', { name: `${name}, ` });
const option = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const save = (page: Page) => page.getByRole('button', { name: 'Save address' });
const inRow = (page: Page, action: string, street: string) =>
  page.getByRole('button', { name: new RegExp(`^${action}, .*${street}`) });

async function openAddresses(
  page: Page,
  request: APIRequestContext,
  { account = {}, flags = {} }: { account?: object; flags?: Switches['flags'] },
) {
  const cartToken = await fillBag(request, listSellableSkus().slice(0, 2));
  const stored = { ...returningCustomer, ...account, country: 'ca', cartToken };
  await start(page, { stored, switches: { flags } });
  await openBag(page);
  await page.getByTestId('shoppingBagGoToCheckoutButton').click();
  await expect(total(page)).toContainText('$');
  await shipping(page).click();
}

async function fillPerson(page: Page) {
  await field(page, 'AddressFirstName').fill('Theo');
  await field(page, 'AddressLastName').fill('Lindqvist');
  await field(page, 'Phone').fill('5145550142');
}

async function predict(page: Page, text: string, street: string) {
  await opener(page, 'Street Address').click();
  await page.getByTestId('addressPredictionTextInput').fill(text);
  await page.getByRole('button', { name: street }).click();
  await expect(opener(page, 'Street Address')).toHaveAccessibleName(new RegExp(street));
}

test('a predicted street brings its town, and never keeps the state of another', async ({
  page,
  request,
}) => {
  await openAddresses(page, request, { account: accountOfTheo() });
  // What pays depends on the address, too, and asks for it.
  await page.getByRole('button', { name: 'Cancel' }).click();
  await page.getByTestId('checkoutSelectPaymentOption').click();
  await fillPerson(page);
  await opener(page, 'State/Province').click();
  await option(page, 'Ontario').click();
  await expect(opener(page, 'State/Province')).toHaveAccessibleName(/Ontario/);
  await predict(page, 'harb', '12 Harbour Road');
  await save(page).click();
  await expect(page.getByText('Required field.')).toHaveCount(1);

  await opener(page, 'Country/Region').click();
  await option(page, 'United Kingdom').click();
  await predict(page, 'harb', '14 Harbour Road');
  await save(page).click();
  await expect(shipping(page)).toContainText('14 Harbour Road #7');
  await expect(shipping(page)).toContainText('Edinburgh, EDH, United Kingdom, EH6 6QQ');
  await expect(total(page)).toContainText('£');
});

test("a typed address keeps its texts in another country's form, whether or not the shop has one", async ({
  page,
  request,
}) => {
  const flags = { isMobileAddressPredictionEnabled: false };
  await openAddresses(page, request, { account: accountOfTheo(), flags });
  await fillPerson(page);
  await field(page, 'Address1').fill('3-14 Minami');
  await page.evaluate(() =>
    korvel?.server.answerNext({ operation: 'getCheckoutPageLayout', status: 500 }),
  );
  await opener(page, 'Country/Region').click();
  await option(page, 'Japan').click();
  await expect(field(page, 'Address1')).toHaveValue('3-14 Minami');

  await opener(page, 'Country/Region').click();
  await option(page, 'South Korea').click();
  await expect(page.getByText('Find postal code')).toBeVisible();
  await field(page, 'Zipcode').fill('06036');
  await field(page, 'City').fill('Seoul');
  await save(page).click();
  await expect(shipping(page)).toContainText('Seoul, South Korea, 06036');
  await expect(shipping(page)).toContainText('3-14 Minami');
  await expect(total(page)).toContainText('₩');
});

test('saved addresses are chosen, mended, made the default and deleted, and the price follows', async ({
  page,
  request,
}) => {
  await openAddresses(page, request, { account: accountOfMina() });
  await page.getByRole('radio', { name: /Passage des Étoffes/ }).click();
  await expect(total(page)).toContainText('€');

  await shipping(page).click();
  await inRow(page, 'Edit', '88 Loom').click();
  await field(page, 'City').fill('Albany');
  await save(page).click();
  await expect(page.getByRole('radio', { name: /Albany, NY, United States/ })).toBeVisible();
  await inRow(page, 'Set default', '88 Loom').click();
  await expect(shipping(page)).toContainText('Albany');
  await expect(total(page)).toContainText('$');

  await shipping(page).click();
  await inRow(page, 'Delete', '88 Loom').click();
  await expect(page.getByRole('radio')).toHaveCount(2);
  await page.getByTestId('backFromSelectionButton').click();
  await expect(shipping(page)).toContainText('Add shipping address');
});

test('a double tap deletes one address, however late the next one comes under the finger', async ({
  page,
  request,
}) => {
  await openAddresses(page, request, { account: accountOfMina() });
  await page.evaluate(() =>
    korvel?.server.answerNext({ operation: 'deleteAddress', answerDelay: 300 }),
  );
  const button = page.getByRole('button', { name: /^Delete, / }).first();
  const box = await button.boundingBox();
  if (!box) throw new Error('There is nothing to delete');
  for (let taps = 0; taps < 6; taps++) {
    await page.touchscreen.tap(box.x + box.width / 2, box.y + box.height / 2);
    await page.waitForTimeout(100);
  }
  await expect(page.getByRole('radio')).toHaveCount(2);
  const deletions = await page.evaluate(() => korvel?.server.requests('deleteAddress'));
  expect(deletions).toHaveLength(1);
});
