/*
 * Plays the first start of the app in a browser: with permissions refused or failing, with a
 * reload afterwards, and with the film blocked. No test here stores an earlier customer, so the
 * onboarding has to appear each time.
 */
import { expect } from '@playwright/test';

import { completeOnboarding, expectScreen, start, test } from './fixtures';

test('a customer who refuses everything, or whose phone fails to ask, can still shop', async ({
  page,
}) => {
  await start(page, {
    switches: {
      platform: 'ios',
      pushPermission: 0,
      permissions: { location: 'blocked' },
      failing: ['permissions.request'],
    },
  });
  // Uses the keyboard, because `isDoubleTap` ignores a second quick tap at the same place.
  await page.getByTestId('departmentShopMenswearButton').press('Enter');
  await page.getByTestId('notificationYesEnableNotificationsButton').press('Enter');
  await page.getByTestId('locationYesEnableLocationServiceButton').press('Enter');
  // Reaching step 04 shows that neither the blocked location nor the failing request has stopped
  // the flow.
  await expect(page.getByTestId('onboardingSteps')).toHaveText('04 / 05');
  await page.getByTestId('appTrackingContinueButton').press('Enter');
  await page.getByTestId('onboardingAccountCloseButton').press('Enter');
  await expectScreen(page, 'Home');
  const consents = await page.evaluate(() =>
    korvel?.record
      .of('firebaseAnalytics.logEvent')
      .filter(([name]) => String(name).startsWith('app_notification_consent'))
      .map(([, parameters]) => parameters),
  );
  // An array in `toMatchObject` must also have the same length, so exactly these two consents may
  // be logged, in this order.
  expect(consents).toMatchObject([{ softConsent: 'Yes' }, { softConsent: 'No' }]);
});

test('the film and the questions are shown only once', async ({ page }) => {
  await start(page, {});
  await completeOnboarding(page);
  await expectScreen(page, 'Home');
  // A reload keeps the browser's local storage, so this start can know that the onboarding is
  // done.
  await page.reload();
  await expectScreen(page, 'Home');
  await expect(page.getByTestId('departmentHeader')).toHaveCount(0);
});

test('a film that fails to load does not block the start', async ({ page, expectError }) => {
  expectError('.mp4');
  // Must be set before `start`, because the page may ask for the film as soon as it loads.
  await page.route('**/*.mp4', (route) => route.abort());
  await start(page, {});
  await expect(page.getByTestId('departmentHeader')).toBeInViewport();
  await expect(page.getByTestId('launchScreen')).toHaveCount(0);
});
