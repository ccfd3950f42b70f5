import { expect, type Locator, type Page } from '@playwright/test';

import { createShop } from '../local/data/createShop';
import {
  storedLoginOfMina,
  expectReductions,
  expectScreen,
  openDeepLink,
  returningCustomer,
  start,
  test,
} from './fixtures';

const cells = (page: Page) => page.getByTestId(/^productGridItem_/);
const cell = (page: Page, index: number) => page.getByTestId(`productGridItem_${index}`);
const tags = (page: Page) => page.getByTestId('removeFilterTag');
const saleBox = (page: Page) => page.getByTestId('plpSalesOnlyCheckbox');

const scrollTo = (page: Page, top: number) =>
  cells(page)
    .first()
    .evaluate((element, offset) => {
      let view: Element | null = element;
      while (view && !/auto|scroll/.test(getComputedStyle(view).overflowY))
        view = view.parentElement;
      if (view) view.scrollTop = offset;
      return view?.scrollTop;
    }, top);

const SECOND_PAGE = 5600;
const productOfSecondPage = 75;

/**
 * Scrolls to the second page, and returns the place of one of its products. Waits until the page has loaded
 * and the list has stopped moving.
 */
const scrollToSecondPage = async (page: Page) => {
  let place: Awaited<ReturnType<Locator['boundingBox']>> = null;
  const rests = async () => {
    const before = place;
    await scrollTo(page, SECOND_PAGE);
    place = await cell(page, productOfSecondPage)
      .boundingBox({ timeout: 100 })
      .catch(() => null);
    return place !== null && place.y === before?.y;
  };
  await expect.poll(rests, { intervals: [400] }).toBe(true);
  return place;
};

const sortBy = async (page: Page, name: string) => {
  await page.getByTestId('plpSortByButton').click();
  await page.getByText(name, { exact: true }).click();
};

type Asked = { variables: { first: number; after?: string } };

/** The pages that the listing has requested: 'first' or 'next'. Skips requests for shorter product rows. */
const askedPages = (page: Page) =>
  page.evaluate(async () => {
    const requests = (await korvel?.server.requests('getProducts')) as Asked[];
    return requests
      .filter(({ variables }) => variables.first === 54)
      .map(({ variables }) => (variables.after ? 'next' : 'first'));
  });

const pricesOf = (page: Page) =>
  cells(page).evaluateAll((elements) =>
    elements
      .slice(0, 9)
      .map((element) =>
        Number(/\$([\d.,]+)/.exec(element.textContent ?? '')?.[1]?.replace(',', '')),
      ),
  );

test.beforeEach(async ({ page }) => {
  await start(page, { stored: returningCustomer });
  await page.evaluate(() => korvel?.server.reset());
  await page.getByTestId('homeShopButton').click();
  await expect(cell(page, 0)).toBeVisible();
});

test('the listing keeps its position when the customer returns from a product or another tab', async ({
  page,
}) => {
  await openDeepLink(page, 'korvel:///en-ca/women/products?colors=Black');
  await expect(tags(page)).toHaveText('Black');
  await expect(cell(page, 0)).toBeVisible();
  const product = cell(page, productOfSecondPage);
  const place = await scrollToSecondPage(page);
  await expect(product).toBeInViewport();

  await page.getByTestId('homeHomeButton').click();
  await expectScreen(page, 'Home');
  await page.getByTestId('homeShopButton').click();
  await expect.poll(() => product.boundingBox()).toEqual(place);

  await product.click();
  await expectScreen(page, 'ProductDetail');
  await page.goBack();
  await expectScreen(page, 'ProductListing');
  await expect.poll(() => product.boundingBox()).toEqual(place);
  await expect(page.getByTestId('plpWomenswearButton')).toBeInViewport();

  await scrollTo(page, 0);
  await expect(tags(page)).toHaveText('Black');
});

test('a change of the sort, the sale or the department keeps the other two', async ({ page }) => {
  await sortBy(page, 'Price: Low to high');
  await expect(async () => {
    const prices = await pricesOf(page);
    expect(prices.length).toBeGreaterThan(2);
    expect(prices).toEqual([...prices].sort((a, b) => a - b));
  }).toPass();

  await saleBox(page).click();
  await expect(saleBox(page)).toBeChecked();
  // A reduced product shows two prices.
  await expect(cell(page, 0)).toHaveText(/\$.*\$/);
  await expectReductions(page);

  await page.getByTestId('plpMenswearButton').click();
  await expect(page.getByTestId('plpMenswearButton')).toHaveAttribute('aria-selected', 'true');
  await expect(saleBox(page)).toBeChecked();
  await expect(cell(page, 0)).toHaveText(/\$.*\$/);
  await page.getByTestId('plpSortByButton').click();
  await expect(page.getByText('Discount: High to low')).toBeVisible();
  await page.keyboard.press('Escape');

  await page.getByTestId('plpSearchButton').click();
  await page.getByTestId('searchInputBox').fill('shirt');
  await page.getByTestId('searchInputBox').press('Enter');
  await expect(tags(page)).toHaveText('"shirt"');
  await expect(saleBox(page)).toBeChecked();
});

test('a member gets personal recommendations on every page', async ({ page }) => {
  await page.evaluate((account) => {
    for (const [key, value] of Object.entries(account)) {
      localStorage.setItem(`keyValueStore/${key}`, JSON.stringify(value));
    }
  }, storedLoginOfMina());
  await page.reload();
  await page.getByTestId('homeShopButton').click();
  await expect(cell(page, 0)).toBeVisible();

  await sortBy(page, 'Recommended');
  await expect
    .poll(() => page.evaluate(() => korvel?.server.requests('GetProducts')))
    .toContainEqual(
      expect.objectContaining({
        variables: expect.objectContaining({ customerId: 1001, page: 2 }),
      }),
    );
  await scrollToSecondPage(page);
});

test('filters are removed one by one, or all at once if there are many', async ({ page }) => {
  await openDeepLink(page, 'korvel:///en-ca/women/products?colors=Black,Navy&sizes=m');
  await expect(tags(page)).toHaveText(['Black', 'Navy', 'm']);
  await tags(page).nth(1).click();
  await expect(tags(page)).toHaveText(['Black', 'm']);

  const colours = ['Black', 'Navy', 'White', 'Brown', 'Green', 'Grey', 'Burgundy', 'Multicolour'];
  await openDeepLink(
    page,
    `korvel:///en-ca/women/products?sale=1&colors=${colours.join()}&sizes=s,m,l,xl`,
  );
  await expect(page.getByText('12 FILTERS APPLIED')).toBeVisible();
  await page.getByTestId('plpRemoveFilterButton').click();
  await expect(page.getByText('FILTERS APPLIED')).toHaveCount(0);
  await expect(tags(page)).toHaveCount(0);
  await expect(saleBox(page)).not.toBeChecked();
});

test.describe('a link with filters, sale and sort', () => {
  const link =
    'korvel:///fr-ca/women/products?brands=dagny-holt&categories=chaussures&colors=black,brown&sizes=38&sale=1&sort=price-desc';
  const names = ['Dagny Holt', 'Shoes', 'black', 'brown', '38'];

  test('opens the listing with all of them', async ({ page }) => {
    await openDeepLink(page, link);
    await expect(tags(page)).toHaveText(names);
    await expect(saleBox(page)).toBeChecked();
  });

  test('shows its brands and categories when a late catalogue arrives', async ({ page }) => {
    let release = () => {};
    const late = new Promise<void>((resolve) => {
      release = resolve;
    });
    await page.route('**/shell/brands*', async (route) => {
      await late;
      await route.continue();
    });
    await page.reload();
    await expectScreen(page, 'Home');
    await openDeepLink(page, link);
    await expect(tags(page)).toHaveText(['black', 'brown', '38']);
    await expect(saleBox(page)).toBeChecked();
    release();
    await expect(tags(page)).toHaveText(names);
  });
});

test('another list starts at its top, even if the last one was scrolled far down', async ({
  page,
}) => {
  await scrollToSecondPage(page);
  await openDeepLink(page, 'korvel:///en-ca/women/products?colors=Black');
  await expect(tags(page)).toHaveText('Black');
  await expect(cell(page, 0)).toBeInViewport();
});

test('a list that is loaded again in another language shows its header', async ({ page }) => {
  const departments = page.getByTestId('plpWomenswearButton');
  await scrollToSecondPage(page);
  await expect(departments).not.toBeInViewport();
  await page.evaluate(() => korvel?.language('fr-CA'));
  await expect(cell(page, 0)).toBeInViewport();
  await expect(departments).toBeInViewport();
});

test('a list that failed to load is requested again at the next visit, or by a press on its tab', async ({
  page,
}) => {
  for (const [department, tabs] of [
    ['plpMenswearButton', ['homeHomeButton', 'homeShopButton']],
    ['plpEverythingelseButton', ['homeShopButton']],
  ] as const) {
    // Makes all requests fail, because the next one may still belong to the previous list.
    await page.evaluate(() =>
      korvel?.server.answerNext({
        // The app repeats requests that failed by itself, but not those that were answered.
        ...{ operation: 'getProducts', data: { products: null }, times: 0 },
      }),
    );
    await page.getByTestId(department).click();
    await expect(page.getByTestId('loadFailure')).toBeVisible();
    await page.evaluate(() => korvel?.server.reset());
    for (const tab of tabs) await page.getByTestId(tab).click();
    await expect(cell(page, 0)).toBeVisible();
  }
});

test('when the connection returns, the list keeps its position and loads only the missing pages', async ({
  page,
}) => {
  const product = cell(page, productOfSecondPage);
  const place = await scrollToSecondPage(page);
  await expect(product).toBeInViewport();
  await expect.poll(async () => (await askedPages(page)).length).toBeGreaterThan(2);
  const before = await askedPages(page);

  await page.evaluate(() => korvel?.offline());
  await page.evaluate(() => korvel?.offline(false));
  // At the end of the list, the app requests the next page, which fails while it is offline.
  await page.evaluate(() => korvel?.offline());
  const end = (await scrollTo(page, 100_000)) ?? NaN;
  await expect(product).toBeHidden();
  await page.evaluate(() => korvel?.offline(false));
  await expect.poll(() => scrollTo(page, 100_000)).toBeGreaterThan(end);
  const asked = (await askedPages(page)).slice(before.length);
  expect(new Set(asked)).toEqual(new Set(['next']));

  await scrollTo(page, SECOND_PAGE);
  await expect.poll(() => product.boundingBox()).toEqual(place);
});

test('a page that failed at the end of the list is requested again when the customer scrolls there', async ({
  page,
}) => {
  await page.evaluate(() =>
    korvel?.server.answerNext({ operation: 'getProducts', refusal: { message: 'Busy' }, times: 0 }),
  );
  const end = (await scrollTo(page, 100_000)) ?? NaN;
  await page.waitForTimeout(500);
  expect(await scrollTo(page, 100_000)).toBe(end);
  await page.evaluate(() => korvel?.server.reset());
  // Scrolls back by less than a row.
  await scrollTo(page, end - 60);
  await expect.poll(() => scrollTo(page, 100_000)).toBeGreaterThan(end);
});

test('products stay in reading order for screen readers, even after much scrolling', async ({
  page,
}) => {
  await scrollToSecondPage(page);
  await scrollTo(page, SECOND_PAGE / 2);
  const order = () =>
    cells(page).evaluateAll((elements) =>
      elements.map((element) => Number(element.dataset.testid?.split('_')[1])),
    );
  await expect(async () => {
    const drawn = await order();
    expect(drawn).toEqual([...drawn].sort((a, b) => a - b));
  }).toPass();
});

test('every product keeps its own picture while 500 products scroll past quickly', async ({
  page,
}) => {
  const { products, faults } = await cell(page, 0).evaluate(async (first) => {
    let list = first;
    while (!/auto|scroll/.test(getComputedStyle(list).overflowY) && list.parentElement) {
      list = list.parentElement;
    }
    const products: { id?: string; text: string }[] = [];
    const faults = new Set<string>();
    const shown = new Map<HTMLImageElement, string>();
    const lookAround = () => {
      for (const tile of document.querySelectorAll('[data-testid^="productGridItem_"]')) {
        const position = Number(tile.getAttribute('data-testid')?.split('_')[1]);
        const picture = tile.querySelector('img');
        if (!picture) continue;
        const id = /\/products\/(\d+)\//.exec(picture.src)?.[1];
        const text = tile.textContent ?? '';
        const known = (products[position] ??= { id, text });
        // An `img` must never change its URL: the old picture would stay visible until the new one has
        // loaded.
        const before = shown.get(picture) ?? picture.src;
        shown.set(picture, picture.src);
        if (before !== picture.src || known.id !== id || known.text !== text) {
          faults.add(`${position}: ${before}, ${picture.src}, ${text}`);
        }
      }
    };
    const scroll = async (step: number, isThere: () => boolean) => {
      while (!isThere()) {
        list.scrollTop += step;
        await new Promise(requestAnimationFrame);
        lookAround();
      }
    };
    // Scrolls down as the pages load, and back to the top faster than pictures can load.
    await scroll(160, () => products.length > 500);
    await scroll(-800, () => list.scrollTop === 0);
    return { products, faults: [...faults] };
  });
  expect(faults).toEqual([]);
  const { productById } = createShop();
  for (const { id, text } of products) {
    expect(text).toContain(productById.get(Number(id))?.brand.name);
  }
  expect(new Set(products.map(({ id }) => id)).size).toBe(products.length);
});
