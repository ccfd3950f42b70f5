import { expect, type Page } from '@playwright/test';

import { storedLoginOfMina, expectReductions, returningCustomer, start, test } from './fixtures';

/** Receives the server's home page as JSON text, and returns the text that the app gets instead. */
type Deliver = (text: string) => string;

type Widget = { __typename: string; title: string; collection: unknown };

const onWidgets =
  (change: (widgets: Widget[]) => unknown): Deliver =>
  (text) => {
    const page = JSON.parse(text);
    page.data.getHomeWidgets.homeWidgets = change(page.data.getHomeWidgets.homeWidgets);
    return JSON.stringify(page);
  };

async function open(page: Page, deliver: Deliver = (text) => text) {
  const delivery = { deliver };
  await page.addInitScript(() => {
    localStorage.setItem('keyValueStore/splashVideoViewed', 'true');
    localStorage.setItem('keyValueStore/preferredGender', '"women"');
  });
  await page.route('**/shell/home-page*', async (route) => {
    const answer = await route.fetch();
    await route.fulfill({ body: delivery.deliver(await answer.text()) });
  });
  await page.goto('/');
  return delivery;
}

/** Expects that this is the open screen, as monitoring records it. */
const expectScreen = (page: Page, name: string) =>
  expect
    .poll(() => page.evaluate(() => korvel?.record.of('monitoring.startView').at(-1)?.[1]))
    .toBe(name);

async function pullDown(page: Page) {
  const finger = await page.context().newCDPSession(page);
  const move = (type: string, y: number) =>
    finger.send('Input.dispatchTouchEvent', {
      type: type as 'touchMove',
      touchPoints: type === 'touchEnd' ? [] : [{ x: 200, y }],
    });
  await move('touchStart', 300);
  for (let y = 310; y <= 560; y += 10) await move('touchMove', y);
  await move('touchEnd', 560);
}

const hero = (page: Page) => page.getByRole('button', { name: /winter wardrobe/i });
const sign = (page: Page) => page.getByText('Refreshing');

test('the home page has pictures, and each widget opens its screen', async ({ page }) => {
  // On iOS, the app must open links to its own website itself. The system would open them in the browser.
  await page.addInitScript(() => sessionStorage.setItem('korvel-switches', '{"platform":"ios"}'));
  await open(page);
  const pictures = page.getByTestId(/^productTileImage/).locator('img');
  await expect
    .poll(() => pictures.first().evaluate((image: HTMLImageElement) => image.naturalWidth))
    .toBeGreaterThan(0);
  await expectReductions(page);

  const opens = async (press: () => Promise<void>, screen: string, filters = 0) => {
    await press();
    await expectScreen(page, screen);
    await expect(page.getByTestId('removeFilterTag')).toHaveCount(filters);
    await page.goBack();
    await expectScreen(page, 'Home');
  };
  await opens(() => hero(page).click(), 'ProductListing', 1);
  await opens(() => page.getByRole('button', { name: 'New Arrivals' }).click(), 'ProductListing');
  await opens(() => pictures.first().click(), 'ProductDetail');
  await opens(() => page.getByTestId('homeBrandWidgetItem-0').click(), 'ProductListing', 1);
  const links = page.getByTestId('homeBannerLinkButton');
  await opens(() => links.first().click(), 'Web View');
  await opens(() => links.last().click(), 'ProductListing', 1);
});

test('a row far down has loaded its products when the customer reaches it', async ({ page }) => {
  await open(page);
  await page.getByRole('button', { name: 'Jackets & coats' }).scrollIntoViewIfNeeded();
  const picture = page.getByTestId('productTileImage_12').locator('img').first();
  await expect
    .poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth))
    .toBeGreaterThan(0);
  await picture.click();
  await expectScreen(page, 'ProductDetail');
});

test('after the last banner is dismissed, the tabs do not cover the prices above it', async ({
  page,
}) => {
  await open(page);
  const banner = page.getByText('Designer of the week');
  await banner.scrollIntoViewIfNeeded();
  await page.getByTestId('homeDismissButton').last().click();
  await expect(banner).toHaveCount(0);
  const prices = page.getByText(/^\$\d/);
  let last = Infinity;
  const hasReachedEnd = async () => {
    await page.mouse.wheel(0, 5000);
    await page.waitForTimeout(300);
    const before = last;
    const price = await prices.last().boundingBox();
    last = price ? price.y + price.height : Infinity;
    return last === before && last < 844;
  };
  await expect.poll(hasReachedEnd).toBe(true);
  const tabs = await page.getByTestId('homeHomeButton').boundingBox();
  expect(last).toBeLessThan(tabs?.y ?? 0);
});

test("the home page shows the customer's wishes, and they lead to the wishlist", async ({
  page,
}) => {
  await start(page, { stored: { ...returningCustomer, ...storedLoginOfMina() } });
  await page.getByRole('button', { name: 'On the Wishlist' }).click();
  await expectScreen(page, 'WishlistLanding');
});

test('pulling down loads a new page, and a broken answer leaves the old one visible', async ({
  page,
}) => {
  const delivery = await open(page);
  await expect(hero(page)).toBeVisible();

  delivery.deliver = onWidgets((widgets) =>
    widgets.map((widget, at) => (at === 2 ? { ...widget, title: 'Fresh from the shop' } : widget)),
  );
  await pullDown(page);
  const row = page.getByRole('button', { name: 'Fresh from the shop' });
  await expect(row).toBeVisible();
  await expect(sign(page)).toBeHidden();

  delivery.deliver = () => '{"data":';
  await pullDown(page);
  const outcomes = () => page.evaluate(() => korvel?.record.of('monitoring.addAction').flat());
  await expect.poll(outcomes).toContainEqual({ hp_error_json: 1 });
  await expect(sign(page)).toBeHidden();
  await expect(row).toBeVisible();
});

test('an offline home page stays visible, shows a message and stops refreshing', async ({
  page,
}) => {
  await open(page);
  await expect(hero(page)).toBeVisible();
  await page.evaluate(() => korvel?.offline());
  const toast = page.getByText('No Internet connection.');
  await expect(toast).toBeVisible();
  await pullDown(page);
  await expect(sign(page)).toBeHidden();
  await expect(hero(page)).toBeVisible();
  await page.evaluate(() => korvel?.offline(false));
  await expect(toast).toBeHidden();
});

test('after an offline start, the home page loads when the connection returns', async ({
  page,
}) => {
  await open(page);
  await expect(hero(page)).toBeVisible();
  await page.evaluate(() => korvel?.offline());
  await page.reload();
  await expect(page.getByTestId('noResults')).toHaveText('No Internet connection.');
  await page.evaluate(() => korvel?.offline(false));
  await expect(hero(page)).toBeVisible();

  // The app shows reduced prices only if it knows the dates of the sale.
  await page.getByTestId('homeShopButton').click();
  await page.getByTestId('plpSalesOnlyCheckbox').click();
  await expect(page.getByTestId('productGridItem_0')).toHaveText(/\$.*\$/);
});

test('malformed widgets are left out, and the others are shown', async ({ page, expectError }) => {
  expectError('Cannot read properties');
  await open(
    page,
    onWidgets((widgets) => [
      null,
      { __typename: 'HomeWidgetCarousel' },
      ...widgets.map((widget) =>
        widget.title === 'Shoes' ? { ...widget, collection: [{ id: 1 }] } : widget,
      ),
    ]),
  );
  await expect(page.getByRole('button', { name: 'New Arrivals' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Trending' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Shoes' })).toBeHidden();
});

test('a page that cannot be parsed shows an error, and is requested again', async ({ page }) => {
  const delivery = await open(page, () => 'Bad gateway');
  await expect(page.getByTestId('loadFailure')).toContainText('Something went wrong. Try again.');
  delivery.deliver = (text) => text;
  await expect(hero(page)).toBeVisible();
});

test('the maintenance screen stays until the shop opens again', async ({ page }) => {
  const closed = { getMaintenanceStatus: { status: true, timeInterval: 1 } };
  const delivery = await open(page);
  await expect(hero(page)).toBeVisible();

  await page.evaluate(
    (data) => korvel?.server.answerNext({ operation: 'GetMaintenanceStatus', times: 2, data }),
    closed,
  );
  delivery.deliver = () => '{"errors":[{"errorType":"Maintenance"}]}';
  await pullDown(page);
  await expect(page.getByTestId('maintenance_text')).toBeVisible();
  delivery.deliver = (text) => text;
  await expect(hero(page)).toBeVisible();
});
