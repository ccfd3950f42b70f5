/*
 * Follows a customer's orders through the screens: buying and cancelling, asking for a change, and
 * looking at returns. The tests put the bag and, except in one case, the login into the stored
 * state of `start`, act through test ids, and read the requests that the simulated server has
 * recorded. After a cancellation or a change they also go back to the lists, because the new
 * status must arrive there and not only in the order's details.
 */
import { expect, type Page } from '@playwright/test';

import { listSellableSkus } from '../local/data/sellableSkus';
import { verifyCard } from './cardFields';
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

const stored = { ...returningCustomer, country: 'ca' };
const history = 'https://www.korvel.example/en-ca/account/order-history';

// `getByTestId` also finds the tiles of covered screens. The open screen is the last one.
const tile = (page: Page, number: string | RegExp) => page.getByTestId(number).last();
const status = (page: Page) => page.getByTestId('orderDetailsStatus');
// Uses the keyboard, because `isDoubleTap` ignores a second quick tap at the same place.
const back = (page: Page) => page.getByRole('button', { name: 'Back' }).last().press('Enter');

test('a new order appears in the profile, and its cancellation is shown on every screen', async ({
  page,
  request,
}) => {
  // The bag is filled by request before the app starts. The token in the stored state then ties
  // the app to this bag.
  const cartToken = await fillBag(request, listSellableSkus().slice(0, 3));
  await start(page, {
    stored: { ...stored, ...storedLoginOfMina(), cartToken, lastUsedPaymentMethod: 'credit' },
  });
  await openBag(page);
  await openCheckout(page);
  await verifyCard(page);
  await pay(page);
  // Kept as text before the confirmation closes, because the tile and the details must show the
  // same amount later.
  const total = await page.getByTestId('orderConfirmationOrderTotal').textContent();
  await page.getByTestId('orderConfirmationTopRightDoneButton').click();

  await page.getByTestId('homeProfileButton').click();
  const latest = page.getByTestId(/^orderTile-/).first();
  await expect(latest).toContainText(total ?? '');
  // The tile's own test id is kept, so that the same order can be found again in the profile and
  // in the history.
  const number = (await latest.getAttribute('data-testid')) ?? '';
  await latest.tap();
  await expect(page.getByTestId('orderDetailsPaymentAmount')).toContainText(total ?? '');
  await expect(page.getByTestId('orderDetailsPaymentMethodText')).toHaveText(/\d{4}$/);
  await page.getByTestId('orderDetailsCancelButton').tap();
  // No reason is chosen yet, so the form has to refuse this first submit with a message.
  await page.getByTestId('cancelOrderSubmitButton').tap();
  await expect(page.getByText('A selection is required.')).toBeVisible();
  const cancel = async () => {
    await page.getByTestId('cancelOrderSelectOption751').tap();
    await page.getByTestId('cancelOrderSubmitButton').tap();
  };
  // Makes the first try fail. It has to be set before `cancel` runs; the second try gets the usual
  // answer.
  await page.evaluate(() =>
    korvel?.server.answerNext({ operation: 'CancelOrderById', status: 500 }),
  );
  await cancel();
  await expect(page.getByRole('alert')).toHaveText('Something went wrong. Try again.');
  // The failed try leaves the form open, so it is closed before the next try. Without `exact`, a
  // name would match by any part of it and in any case of letters.
  await page.getByRole('button', { name: 'Cancel', exact: true }).press('Enter');
  // Taps its edge, because `isDoubleTap` ignores a second quick tap at the same place.
  await page.getByTestId('orderDetailsCancelButton').tap({ position: { x: 20, y: 20 } });
  await cancel();

  // The message about the failed try is gone.
  await expect(page.getByRole('alert')).toHaveText('Order has been cancelled.');
  await expect(status(page)).toHaveText('Cancelled');
  await expect(page.getByTestId('orderDetailsCancelButton')).toBeHidden();
  const sent = await page.evaluate(() => korvel?.server.requests('CancelOrderById'));
  // `flat` turns the list, or the `undefined` of a missing `korvel`, into one plain array. Its
  // last entry belongs to the second try.
  expect([sent].flat().at(-1)).toMatchObject({ variables: { reasonId: 751 } });
  await back(page);
  await expect(tile(page, number)).toContainText('Cancelled');
  await page.getByTestId('profileOrderHistoryHeading').tap();
  await expectScreen(page, 'OrderHistory');
  await expect(tile(page, number)).toContainText('Cancelled');
});

// Both services must lead to the same screens and the same request, so the whole flow runs once
// for each value of the flag.
for (const isMobileOrdersReturnsV2Enabled of [true, false]) {
  const service = isMobileOrdersReturnsV2Enabled ? 'newer' : 'older';
  test(`a change request is sent with its description, and puts the order on hold (${service} service)`, async ({
    page,
  }) => {
    await start(page, {
      stored: { ...stored, ...storedLoginOfMina() },
      switches: { flags: { isMobileOrdersReturnsV2Enabled } },
    });
    await expectScreen(page, 'Home');
    await openDeepLink(page, history);
    await tile(page, 'orderTile-#K700007').tap();
    await page.getByTestId('orderDetailsTrackButton').tap();
    const address = page.frameLocator('iframe').locator('base');
    await expect(address).toHaveAttribute('href', /tracking.*700007/);
    // The browser's back closes the tracking page, and the app's own button then closes the order,
    // which leads to the history again.
    await page.goBack();
    await back(page);

    await tile(page, 'orderTile-#K700002').tap();
    // The two addresses of this order differ, so mixing them up would be noticed.
    await expect(page.getByTestId('orderDetailsShippingSecondLine')).toHaveText(/Tisserands/);
    await expect(page.getByTestId('orderDetailsBillingSecondLine')).toHaveText(/Loom/);
    await page.getByTestId('orderDetailsEditButton').tap();
    await page.getByTestId('editOrderSelectOption4').tap();
    await page.getByTestId('editOrderSubmitButton').tap();
    // Reason 4 needs a description, so this submit is refused until the field for it is filled.
    await expect(page.getByText('Description is required')).toBeVisible();
    await page.getByTestId('reasonExplanation4').fill('By Friday, please');
    await page.getByTestId('editOrderSubmitButton').tap();

    await expect(page.getByText('Order changes have been submitted.')).toBeVisible();
    await expect(status(page)).toHaveText('Hold');
    const sent = await page.evaluate(() => korvel?.server.requests('putOrderOnHoldById'));
    // The list must hold exactly one request, so the refused submit may not have reached the
    // server.
    expect(sent).toMatchObject([{ variables: { reasonId: 4, comment: 'By Friday, please' } }]);
    await back(page);
    await expectScreen(page, 'OrderHistory');
    await expect(tile(page, 'orderTile-#K700002')).toContainText('Hold');
  });
}

test('an incomplete change request shows what is missing, even on a small phone', async ({
  page,
}) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await start(page, { stored: { ...stored, ...storedLoginOfMina() } });
  await openDeepLink(page, history);
  await tile(page, 'orderTile-#K700002').tap();
  await page.getByTestId('orderDetailsEditButton').tap();
  await page.getByTestId('editOrderSubmitButton').tap();
  // A message below the edge of this small window would count as visible. Ratio 1 demands that all
  // of it is in view.
  await expect(page.getByText('A selection is required.')).toBeInViewport({ ratio: 1 });
  await page.getByTestId('editOrderSelectOption9').tap();
  await page.getByTestId('editOrderSubmitButton').press('Enter');
  await expect(page.getByText('Description is required')).toBeInViewport({ ratio: 1 });
});

test('a link to the returns opens them after the login', async ({ page }) => {
  // No login is stored here, so the link has to lead through the login form and still remember its
  // target.
  await start(page, { stored });
  await expectScreen(page, 'Home');
  await openDeepLink(page, `${history}?tab=Returns`);
  await page.getByTestId('loginEmailInputbox').fill(mina.email);
  await page.getByTestId('loginPasswordInputbox').fill(mina.password);
  await page.getByTestId('loginPasswordInputbox').press('Enter');
  await tile(page, /^orderTile-RA/).tap();
  // A check of one text fails if several elements match, so the first status is taken.
  await expect(status(page).first()).toHaveText('Return processed');
  await back(page);
  await expectScreen(page, 'OrderHistory');
  await back(page);
  await expectScreen(page, 'Profile');
});

test('a returned item shows its reduced price beside the regular one', async ({ page }) => {
  await start(page, { stored: { ...stored, ...storedLoginOfMina() } });
  // The tab is written in lower case here and with a capital in the test above; both have to work.
  await openDeepLink(page, `${history}?tab=returns`);
  await tile(page, 'orderTile-RA700021').tap();
  await expect(page.getByText('$375 CAD')).toBeVisible();
  await expect(page.getByText('$575 CAD')).toHaveCSS('text-decoration-line', 'line-through');
});
