import { expect, type Page, type Route } from '@playwright/test';

import {
  expectScreen,
  openDeepLink,
  type StartOptions,
  returningCustomer as customer,
  start,
  storedLoginOfMina,
  tapTwice,
  test,
} from './fixtures';

const link = 'https://www.korvel.example/en-ca/men/product/mirabeau-twelve/sneaker/100143';

test.describe('the first screen', () => {
  const starts: [string, StartOptions, string][] = [
    ['of a first start', {}, 'SplashVideo'],
    ['with reduced motion', { switches: { reducedMotion: true } }, 'GenderPreference'],
    ['of a second start', { stored: customer }, 'Home'],
    [
      'of a start with a link',
      { stored: customer, switches: { startingLink: link } },
      'ProductDetail',
    ],
    [
      'of a start with a push',
      { stored: customer, switches: { startingPush: { uri: link, source: 'Braze' } } },
      'ProductDetail',
    ],
    ['of a first start with a link', { switches: { startingLink: link } }, 'SplashVideo'],
  ];
  for (const [name, phone, screen] of starts) {
    test(name, async ({ page }) => {
      await start(page, phone);
      await expectScreen(page, screen);
    });
  }

  test('with a version that must be updated', async ({ page }) => {
    await start(page, { stored: customer, switches: { appVersion: '2.1.9', startingLink: link } });
    await expect(page.getByTestId('forceUpdateAlert_text')).toBeVisible();
    await page.evaluate(() => korvel?.flag('appVersionThatIsDeprecated', '2.1.8'));
    await expectScreen(page, 'ProductDetail');
  });

  test('during maintenance, and after it', async ({ page }) => {
    await start(page, { stored: customer });
    await expectScreen(page, 'Home');
    await page.evaluate(() => {
      korvel?.flag('isMobileAppEmergencyMaintenanceEnabled', true);
      korvel?.flag('multivariateMobileAppEmergencyMaintenanceTimeInterval', 2);
    });
    await page.reload();
    await expect(page.getByTestId('maintenance_text')).toBeVisible();
    await expectScreen(page, 'Home');
  });
});

test('a wide window shows the app in a frame as large as a phone', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 900 });
  await start(page, { stored: customer });
  const app = page.frameLocator('iframe');
  await app.getByTestId('homeShopButton').click();
  await expect(app.getByTestId('productGridItem_2')).toBeInViewport({ ratio: 1 });
  await expectScreen(page, 'ProductListing');
});

const closeShop = (page: Page) =>
  page.evaluate(async () => {
    const status = { status: true, timeInterval: 1 };
    const refusal = { message: 'Closed', errorType: 'Maintenance', data: status };
    await korvel?.server.answerNext([
      { operation: 'GetMaintenanceStatus', times: 0, data: { getMaintenanceStatus: status } },
      { operation: '*', server: 'commerce', times: 0, refusal },
    ]);
    // New flags make the app fetch its content again.
    korvel?.flag('isTwoColumnEnabled', true);
  });

test('the maintenance screen covers an open product, and closes only when the maintenance ends', async ({
  page,
}) => {
  await start(page, { stored: customer });
  await expectScreen(page, 'Home');
  await openDeepLink(page, link);
  await expectScreen(page, 'ProductDetail');
  await closeShop(page);
  await expectScreen(page, 'Maintenance');

  await openDeepLink(page, link);
  await page.goBack();
  await expect(page.getByTestId('maintenance_text')).toBeInViewport();
  await page.evaluate(() => korvel?.server.reset());
  await expectScreen(page, 'Home');
});

test('a video that ends during maintenance does not open the next screen', async ({ page }) => {
  await start(page, {});
  await expectScreen(page, 'SplashVideo');
  await closeShop(page);
  await expectScreen(page, 'Maintenance');
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem('keyValueStore/splashVideoViewed')))
    .toBe('true');
  // The film needs half a second to fade out.
  await page.waitForTimeout(1000);
  await expectScreen(page, 'Maintenance');
  await page.evaluate(() => korvel?.server.reset());
  await expectScreen(page, 'GenderPreference');
});

test('links open in the running app, and back returns to the previous screens', async ({
  page,
}) => {
  await start(page, { stored: customer });
  await expectScreen(page, 'Home');
  const bar = page.getByTestId('bottomNavigationContainer');
  await expect(bar).toBeInViewport();

  await openDeepLink(page, link);
  await expectScreen(page, 'ProductDetail');
  await expect(bar).not.toBeInViewport();
  await openDeepLink(page, 'https://www.korvel.example/fr-ca/panier');
  await expectScreen(page, 'Bag');

  await page.goBack();
  await expectScreen(page, 'ProductDetail');
  await page.goBack();
  await expectScreen(page, 'Home');
});

test('a sheet closes when the customer goes back or opens a link', async ({ page }) => {
  const sheet = page.getByTestId('actionSheetOverlayOpen');
  await start(page, { stored: customer });
  await page.getByTestId('homeShopButton').click();
  await page.getByTestId('plpSortByButton').click();
  await expect(sheet).toBeInViewport();
  await page.goBack();
  await expect(sheet).toHaveCount(0);
  await expectScreen(page, 'ProductListing');

  await page.getByTestId('plpSortByButton').click();
  await expect(sheet).toBeInViewport();
  await openDeepLink(page, 'https://www.korvel.example/en-ca/shopping-bag');
  await expectScreen(page, 'Bag');
  await expect(sheet).toHaveCount(0);
});

test('back from the size guide leads to the sizes from which it was opened', async ({ page }) => {
  await start(page, { stored: customer });
  await expectScreen(page, 'Home');
  await openDeepLink(page, 'https://www.korvel.example/en-ca/women/product/any/name/100143');
  await page.getByTestId('pdpAddToBagButton').click();
  const guide = page.getByRole('link', { name: 'Size guide' });
  const lookAtGuide = async () => {
    await guide.click();
    await expectScreen(page, 'SizeGuide');
    await page.keyboard.press('Escape');
    await page.goBack();
    await expectScreen(page, 'ProductDetail');
    await expect(guide).toBeFocused();
  };
  const held: Route[] = [];
  await page.route(/SizeGuideScreen/, (route) => void held.push(route));
  // The first time, the guide is closed before its code has loaded.
  await lookAtGuide();
  await Promise.all(held.map((route) => route.continue()));
  await lookAtGuide();
  await page.goBack();
  await expect(page.getByTestId('actionSheetOverlayOpen')).toHaveCount(0);
  await expectScreen(page, 'ProductDetail');
});

test('the last screen stays visible until the next one has something to show', async ({ page }) => {
  const held: Route[] = [];
  await page.route(/ProductListingScreen/, (route) => void held.push(route));
  await start(page, { stored: customer });
  const atHome = page.getByTestId(/^productTileImage_/).first();
  await expect(atHome).toBeVisible();
  await page.getByTestId('homeShopButton').click();
  await expect(page.getByTestId('homeShopButton')).toHaveAttribute('aria-selected', 'true');
  await expect(atHome).toBeVisible();
  await Promise.all(held.map((route) => route.continue()));
  await expect(page.getByTestId('productGridItem_0')).toBeVisible();
  await expect(atHome).toBeHidden();
});

test('after other screens were open, a sheet opens at the first press, and also while it is closing', async ({
  page,
}) => {
  const sheet = page.getByTestId('actionSheetOverlayOpen');
  const opener = page.getByTestId('plpSortByButton');
  await start(page, { stored: customer });
  await page.getByTestId('homeShopButton').click();
  await page.getByTestId('plpFiltersButton').click();
  await page.getByTestId('filterViewResultsButton').click();
  await expectScreen(page, 'ProductListing');
  await page.getByTestId('productGridItem_2').click();
  await expectScreen(page, 'ProductDetail');
  await page.goBack();
  await expectScreen(page, 'ProductListing');

  for (let press = 0; press < 2; press += 1) {
    await opener.tap();
    await expect(sheet).toBeInViewport();
    // Wait long enough for a sheet that closes by mistake to disappear.
    await page.waitForTimeout(600);
    await expect(sheet).toBeInViewport();
    await page.keyboard.press('Escape');
  }
  await opener.tap();
  await expect(sheet).toBeInViewport();

  await openDeepLink(page, 'https://www.korvel.example/en-ca/women/products?colors=black');
  await expect(page.getByTestId('removeFilterTag')).toHaveText('black');
  await expect(sheet).toHaveCount(0);
});

test('a double tap opens or closes only one screen, whatever is under the finger afterwards', async ({
  page,
}) => {
  await start(page, { stored: { ...customer, ...storedLoginOfMina(), country: 'ca' } });
  await tapTwice(page.getByTestId('homeDismissButton').first());
  await expectScreen(page, 'Home');
  await tapTwice(page.getByTestId('homeSearchButton'));
  await expectScreen(page, 'Search');
  await tapTwice(page.getByTestId('searchCloseButton'));
  await expectScreen(page, 'Home');

  // This listing is as deep in its navigator as the filters are in theirs.
  await openDeepLink(page, 'https://www.korvel.example/en-ca/women/products?colors=black,white');
  await tapTwice(page.getByTestId('plpFiltersButton'));
  await expectScreen(page, 'Filters');
  await tapTwice(page.getByTestId('filterViewResultsButton'));
  await expectScreen(page, 'ProductListing');
  // The listing below the filters is still there.
  const tags = page.getByTestId('plpFilterTags').last().getByTestId('removeFilterTag');
  await tapTwice(tags.first());
  await expect(tags).toHaveText('white');

  await page.setViewportSize({ width: 320, height: 568 });
  await page.getByTestId('homeProfileButton').click();
  await tapTwice(page.getByTestId('profileLogoutButton'));
  await page.getByTestId('profileLoginButton').waitFor();
  await expectScreen(page, 'Profile');
});

test('each tab keeps what was open in it', async ({ page }) => {
  await start(page, { stored: customer });
  await page.getByTestId('homeShopButton').click();
  await expectScreen(page, 'ProductListing');
  await page.getByTestId('homeProfileButton').click();
  await expectScreen(page, 'Profile');
  await openDeepLink(page, 'korvel:///en-ca/account/login');
  await expectScreen(page, 'LoginRegister');
  await page.goBack();
  await expectScreen(page, 'Profile');
  await page.goBack();
  await expectScreen(page, 'Home');
});

test('a members-only link leads a guest to the login, and back leads to the profile', async ({
  page,
}) => {
  await start(page, { stored: customer });
  await expectScreen(page, 'Home');
  await openDeepLink(page, 'https://www.korvel.example/fr-ca/compte/mes-favoris');
  await expectScreen(page, 'LoginRegister');
  await page.goBack();
  await expectScreen(page, 'Profile');
});
