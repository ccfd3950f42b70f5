import { expect, type Page } from '@playwright/test';

import { createShop } from '../local/data/createShop';
import english from '../src/i18n/catalogues/en.json';
import { returningCustomer, start, test } from './fixtures';

const womenswear = createShop().products.filter(
  ({ department, isDisplayed, excludedCountries, variants }) =>
    department === 'women' &&
    isDisplayed &&
    !excludedCountries.includes('ca') &&
    variants.some(({ stock }) => stock > 0),
);
type Product = (typeof womenswear)[number];

/** Returns the first product that `isWanted` accepts, or fails the test. */
const find = (isWanted: (product: Product) => boolean): Product => {
  const found = womenswear.find(isWanted);
  if (!found) throw new Error('The shop lacks a product for this journey');
  return found;
};

const tab = (page: Page, name: string) => page.getByTestId(`filter${name}Option`);
const choose = (page: Page, name: string) =>
  page.getByRole('checkbox', { name, exact: true }).click();
const chosenTag = (page: Page, title: string) =>
  page.getByTestId('removeFilterTag').and(page.getByRole('button', { name: title, exact: true }));
const listed = (page: Page) => page.getByTestId(/^productGridItem_/);

const openFilters = async (page: Page) => {
  await page.getByTestId('plpFiltersButton').click();
  await expect(page.getByTestId('filterViewResultsButton')).toBeInViewport();
};
const viewResults = async (page: Page) => {
  await page.getByTestId('filterViewResultsButton').click();
  await expect(page.getByTestId('filterViewResultsButton')).toHaveCount(0);
};

test.beforeEach(async ({ page }) => {
  await start(page, { stored: returningCustomer });
  await page.getByTestId('homeShopButton').click();
  await expect(listed(page).first()).toBeVisible();
});

test('the listing shows the filters that were chosen in the sheet, and cancelling changes nothing', async ({
  page,
}) => {
  const wanted = find(
    ({ brand, categoryPath }) => /^[M-Z]/.test(brand.name) && categoryPath.length === 3,
  );
  const { brand, color, categoryPath, variants } = wanted;
  const [, kind = '', ownKind = ''] = categoryPath.map(({ name }) => name.en);
  const size = variants.find(({ stock }) => stock > 0)?.size.name ?? '';
  const colorTitle = color.key.charAt(0).toUpperCase() + color.key.slice(1);

  await openFilters(page);
  await page.getByTestId('scrollbar').getByText(brand.name.charAt(0), { exact: true }).click();
  await choose(page, brand.name);
  await expect(tab(page, 'Sizes')).toHaveCount(0);
  await tab(page, 'Categories').click();
  await choose(page, kind);
  await choose(page, ownKind);
  await tab(page, 'Colors').click();
  await choose(page, colorTitle);
  await tab(page, 'Sizes').click();
  await choose(page, size);
  const expectAllCounted = async () => {
    for (const name of ['Designers', 'Categories', 'Colors', 'Sizes']) {
      await expect(tab(page, name)).toHaveText(/^01/);
    }
  };
  await expectAllCounted();
  await viewResults(page);

  const matching = womenswear.filter(
    (product) =>
      product.brand === brand &&
      product.color.key === color.key &&
      product.categoryPath.at(-1)?.id === categoryPath.at(-1)?.id &&
      product.variants.some((variant) => variant.size.name === size && variant.stock > 0),
  );
  await expect(listed(page)).toHaveCount(matching.length);

  await openFilters(page);
  await expectAllCounted();
  await page.getByTestId('filterClearButton').click();
  await expect(tab(page, 'Designers')).toHaveText(/^00/);
  await page.getByTestId('filtersCancelButton').click();
  await expect(page.getByTestId('filterViewResultsButton')).toHaveCount(0);
  await expect(chosenTag(page, brand.name)).toBeVisible();
  await expect(listed(page)).toHaveCount(matching.length);
});

test('a filter that leaves no products can be removed again', async ({ page }) => {
  const colorsOf = (product: Product) =>
    womenswear.filter(({ brand }) => brand === product.brand).map(({ color }) => color.key);
  const first = find(() => true);
  const other = find((product) => !colorsOf(product).includes(first.color.key));

  await openFilters(page);
  for (const { brand } of [first, other]) {
    await page.getByTestId('scrollbar').getByText(brand.name.charAt(0), { exact: true }).click();
    await choose(page, brand.name);
  }
  await tab(page, 'Colors').click();
  const color = first.color.key.charAt(0).toUpperCase() + first.color.key.slice(1);
  await choose(page, color);
  await chosenTag(page, first.brand.name).click();
  await viewResults(page);
  await expect(page.getByText(english.productListing.emptyMessageTitle)).toBeVisible();

  await openFilters(page);
  await chosenTag(page, color).click();
  await viewResults(page);
  await expect(listed(page).first()).toBeVisible();
  await expect(listed(page).first()).toContainText(other.brand.name);
});

test('a finger that misses the cross of a chosen filter still removes it', async ({ page }) => {
  await openFilters(page);
  await tab(page, 'Colors').click();
  await choose(page, 'Black');
  const tag = chosenTag(page, 'Black');
  const { width = 0 } = (await tag.boundingBox()) ?? {};
  await tag.click({ position: { x: width - 5, y: -15 } });
  await expect(tag).toHaveCount(0);
});

test('a filter is applied even if the results are opened right after it', async ({ page }) => {
  await openFilters(page);
  await tab(page, 'Colors').click();
  const black = page.getByRole('checkbox', { name: 'Black', exact: true });
  await black.evaluate(async (row: HTMLElement) => {
    row.click();
    await new Promise((resolve) => setTimeout(resolve));
    document.querySelector<HTMLElement>('[data-testid="filterViewResultsButton"]')?.click();
  });
  await expect(page.getByTestId('filterViewResultsButton')).toHaveCount(0);
  await expect(chosenTag(page, 'Black')).toBeVisible();
});

test('an offline filter sheet shows an error, and is filled when the connection returns', async ({
  page,
}) => {
  await page.evaluate(() => korvel?.offline());
  await page.reload();
  await page.getByTestId('homeShopButton').click();
  const failures = page.getByTestId('loadFailure');
  await expect(failures).toHaveCount(1);
  await openFilters(page);
  await expect(failures.nth(1)).toContainText('No Internet connection.');
  await tab(page, 'Colors').click();
  await failures.nth(1).getByRole('button', { name: 'Retry' }).click();
  await expect(failures.nth(1)).toBeVisible();
  await page.evaluate(() => korvel?.offline(false));
  await expect(page.getByRole('checkbox', { name: 'Black', exact: true })).toBeVisible();
  await tab(page, 'Designers').click();
  await expect(page.getByRole('checkbox').first()).toBeVisible();
  await expect(failures).toHaveCount(0);
});

test('no more than ten sizes can be chosen, even by quick taps', async ({ page }) => {
  await openFilters(page);
  await tab(page, 'Categories').click();
  await choose(page, 'Trousers');
  await tab(page, 'Sizes').click();
  const sizes = page.getByTestId(/^filterOption/);
  await expect(sizes.nth(11)).toBeVisible();
  await sizes.evaluateAll(async (rows) => {
    for (const row of rows.slice(0, 12)) {
      (row as HTMLElement).click();
      await new Promise((resolve) => setTimeout(resolve));
    }
  });
  await expect(tab(page, 'Sizes')).toHaveText(/^10/);
});

test('dragging along the letters scrolls through the designers', async ({ page }) => {
  await openFilters(page);
  const letters = await page.getByTestId('scrollbar').boundingBox();
  if (!letters) throw new Error('No letters are shown');
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', share: number) =>
    browser.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: [{ x: letters.x + letters.width / 2, y: letters.y + letters.height * share }],
    });

  const designers = [...new Set(womenswear.map(({ brand }) => brand.name))].sort((a, b) =>
    a.localeCompare(b, 'en'),
  );
  const rowOf = (name = '') => page.getByRole('checkbox', { name, exact: true });
  await expect(rowOf(designers[0])).toBeInViewport();
  await touch('touchStart', 0.1);
  for (const share of [0.3, 0.6, 0.9, 1.2]) await touch('touchMove', share);
  await expect(rowOf(designers.at(-1))).toBeInViewport();
  await expect(rowOf(designers[0])).toHaveCount(0);
  await touch('touchMove', -0.2);
  await expect(rowOf(designers[0])).toBeInViewport();
  await browser.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
});
