import { expect, type Page } from '@playwright/test';

import english from '../src/i18n/catalogues/en.json';
import french from '../src/i18n/catalogues/fr.json';
import japanese from '../src/i18n/catalogues/ja.json';
import korean from '../src/i18n/catalogues/ko.json';
import chinese from '../src/i18n/catalogues/zh.json';
import { storedLoginOfMina, returningCustomer, start, test } from './fixtures';

type Tabs = Pick<typeof english, 'mainNavigation'>;

const expectTabs = (page: Page, { mainNavigation: { home, shop, profile } }: Tabs) =>
  expect(page.getByRole('tab')).toHaveText([home, shop, profile]);

for (const [locale, catalogue] of [
  ['xx-XX', english],
  ['fr-CA', french],
  ['ja-JP', japanese],
  ['ko-KR', korean],
  ['zh-TW', chinese],
] as const) {
  test.describe(`on a phone set to ${locale}`, () => {
    test.use({ locale });

    test('the app starts in the language of the phone, or in English', async ({ page }) => {
      await start(page, { stored: returningCustomer });
      await expectTabs(page, catalogue);
    });
  });
}

test('a language chosen while the app is in the background shows on return', async ({ page }) => {
  await start(page, { stored: { ...returningCustomer, ...storedLoginOfMina(), country: 'ca' } });
  await expectTabs(page, english);
  await page.evaluate(() => korvel?.language('fr-CA'));
  await expectTabs(page, french);
  await expect(page.getByRole('button', { name: 'Nouveautés' })).toBeVisible();

  // The links to the website change their language, too.
  await page.getByTestId('homeProfileButton').click();
  for (const [row, address] of [
    ['profileContactUsOption', /fr-ca\/assistance-a-la-clientele\/nous-joindre/],
    ['deleteAccount', /delete-account\/fr/],
  ] as const) {
    await page.getByTestId(row).click();
    const base = page.frameLocator('iframe').locator('base');
    await expect(base).toHaveAttribute('href', address);
    await page.goBack();
  }
  await page.getByTestId('homeHomeButton').click();
  await page.evaluate(() => korvel?.language('ko-KR'));
  await expectTabs(page, korean);
  await expect(page.getByRole('button', { name: '신상품' })).toBeVisible();
});
