import { expect, type Page } from '@playwright/test';

import { listSellableSkus } from '../local/data/sellableSkus';
import {
  storedLoginOfMina,
  expectScreen,
  fillBag,
  openDeepLink,
  mina,
  openBag,
  openCheckout,
  pay,
  returningCustomer,
  start,
  test,
} from './fixtures';

/** Expects that the newest event of this name has these parameters. */
const expectEvent = (page: Page, name: string, parameters: Record<string, unknown>) =>
  expect
    .poll(() =>
      page.evaluate(
        (wanted) =>
          korvel?.record
            .of('firebaseAnalytics.logEvent')
            .filter(([event]) => event === wanted)
            .at(-1)?.[1],
        name,
      ),
    )
    .toMatchObject(parameters);

const reviewRequests = (page: Page) =>
  page.evaluate(() => korvel?.record.of('storeReview.request').length);

test('a visit to the shop is reported step by step, with no more personal data than necessary', async ({
  page,
}) => {
  const account = storedLoginOfMina();
  await start(page, {
    stored: { ...returningCustomer, ...account },
    switches: { flags: { isBrazeEnabled: true } },
  });
  await expectEvent(page, 'home_page_viewed', {
    listed_widgets: expect.stringContaining('women-hero,'),
    is_private_sale: 1,
  });
  const marks = await page.evaluate(() => korvel?.record.of('quentaBridge.track').flat());
  const whileLoading = ['StorageProviderLoading', 'NavigatorLoaded', 'AppLoading', 'IndexLoaded'];
  expect(marks?.slice(0, 4)).toEqual(whileLoading);

  await page.getByTestId('homeSearchButton').click();
  await expectEvent(page, 'search_begin', { gender: 'women', screen_type: 'home_page' });
  await page.getByTestId('searchInputBox').fill('coat');
  await page.getByTestId('searchInputBox').press('Enter');
  await expectEvent(page, 'search', { gender: 'women', search_term: 'coat', search_widget_id: 4 });
  await expectEvent(page, 'plp_viewed', { gender: 'women', brands: null, filters_saved: null });

  await page.getByTestId('plpFiltersButton').click();
  await expectEvent(page, 'plp_filters_clicked', { gender: 'women' });
  await page
    .getByTestId(/^filterOption_/)
    .first()
    .click();
  await page.getByTestId('filterViewResultsButton').click();
  await expectEvent(page, 'plp_filters_view_results_clicked', {
    brands: expect.stringMatching(/^\d+$/),
    filters_applied: 1,
  });
  await expectEvent(page, 'plp_viewed', {
    brands: expect.stringMatching(/^\d+$/),
    filters_saved: 0,
  });

  await page.getByTestId('productGridItem_0').click();
  await expectEvent(page, 'plp_pdp_clicked', { order_item: 0, is_sale: 1, is_private_sale: 1 });
  await page.goBack();
  await page.getByTestId('homeProfileButton').click();
  await expectEvent(page, 'profile_tab_clicked', { location: 'ProductListing' });
  await openDeepLink(
    page,
    'https://www.korvel.example/en-ca/men?clickref=click-1&utm_source=letter',
  );
  await expectEvent(page, 'affiliate_id_set', {
    affiliate_id: 'click-1',
    affiliate_network: 'partnerize',
  });

  const record = await page.evaluate(() => korvel?.record.all() ?? []);
  const entriesWithEmail = record.filter((entry) => JSON.stringify(entry).includes(mina.email));
  expect(new Set(entriesWithEmail.map(({ operation }) => operation))).toEqual(
    new Set(['engagementPlatform.setEmail']),
  );
  expect(JSON.stringify(record)).not.toContain(account.userToken);
});

test('broken stored values, broken answers and failing services do not disturb the customer', async ({
  page,
  request,
}) => {
  const faults: Error[] = [];
  page.on('pageerror', (fault) => faults.push(fault));
  for (const operation of ['getSalesInfo', 'getCustomer']) {
    await request.post('/control/next-answers', { data: { operation, times: 0, data: {} } });
  }
  const broken = 'neither list nor record';
  await start(page, {
    stored: {
      ...returningCustomer,
      ...storedLoginOfMina(),
      analyticsSalesParams: broken,
      appFirstTimeOpen: broken,
      appReviewState: broken,
      commissioningIds: broken,
      crashedAppVersions: broken,
      engagementTimeInSeconds: broken,
    },
  });
  await expectScreen(page, 'Home');
  await page.evaluate(() => {
    for (const operation of ['logEvent', 'logScreenView', 'setUserProperty']) {
      for (let call = 0; call < 50; call++) korvel?.failNext(`firebaseAnalytics.${operation}`);
    }
    korvel?.failNext('storeReview.request');
  });
  await page.getByTestId('homeShopButton').click();
  await page.getByTestId('productGridItem_0').click();
  await expectScreen(page, 'ProductDetail');
  await page.goBack();
  await page.getByTestId('homeProfileButton').click();
  await expectScreen(page, 'Profile');
  expect(faults).toEqual([]);
});

test('the profile asks for a review after fifteen minutes in the app, and only once', async ({
  page,
}) => {
  await start(page, {
    stored: {
      ...returningCustomer,
      engagementTimeInSeconds: { timeInSeconds: 60, numberOfSessions: 2 },
    },
  });
  const visitProfile = async () => {
    await page.getByTestId('homeProfileButton').click();
    await expectScreen(page, 'Profile');
    await page.getByTestId('homeHomeButton').click();
    await expectScreen(page, 'Home');
  };
  await visitProfile();
  expect(await reviewRequests(page)).toBe(0);
  await page.evaluate(() => korvel?.clock(Date.now() + 15 * 60 * 1000));
  await visitProfile();
  await expect.poll(() => reviewRequests(page)).toBe(1);
  await visitProfile();
  expect(await reviewRequests(page)).toBe(1);
});

test('an order is reported with only the time in the checkout, and before the app asks for a review', async ({
  page,
  request,
}) => {
  const cartToken = await fillBag(request, listSellableSkus().slice(0, 1));
  const customer = { ...returningCustomer, ...storedLoginOfMina(), country: 'ca' };
  await start(page, { stored: { ...customer, cartToken, lastUsedPaymentMethod: 'klarna' } });
  await openBag(page);
  await openCheckout(page);
  const minutesLater = (minutes: number) =>
    page.evaluate((ahead) => korvel?.clock(Date.now() + ahead), minutes * 60_000);

  await minutesLater(5);
  await page.evaluate(() => korvel?.leaveApp());
  await expectEvent(page, 'checkout_timespent_cancelled', { cancel_method: 'closed_app' });
  await minutesLater(60);
  await page.evaluate(() => korvel?.returnToApp());
  await expect.poll(() => page.evaluate(() => document.visibilityState)).toBe('visible');
  await minutesLater(70);
  await pay(page);
  await expect.poll(() => reviewRequests(page)).toBe(1);

  const calls = await page.evaluate(() => korvel?.record.all().map(({ values }) => values) ?? []);
  const operations = await page.evaluate(() =>
    korvel?.record.all().map((entry) => entry.operation),
  );
  const placeOf = (name: string) => calls.findIndex(([event]) => event === name);
  expect(placeOf('purchase')).toBeGreaterThan(0);
  expect(operations?.indexOf('storeReview.request')).toBeGreaterThan(placeOf('purchase'));
  // Mina's order has taxes, and free delivery.
  expect(calls[placeOf('purchase')]?.[1]).toMatchObject({
    shipping: '0',
    tax: expect.stringMatching(/^[1-9]/),
  });
  const times = calls[placeOf('checkout_timespent_success')]?.[1] as Record<string, number>;
  const inMinutes = (name: string) => Math.floor((times[name] ?? 0) / 60_000);
  expect([inMinutes('time_app_in_background'), inMinutes('time_checkout')]).toEqual([55, 10]);
});
