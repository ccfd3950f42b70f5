/*
 * Takes a customer from the order history through the choice of items, the reasons and the address
 * to an accepted return request. `openReturn` leads to the list of items, `proceed` to the form
 * and `request` submits it, so the tests call them in this order. The locator functions search the
 * page again at each use and therefore stay valid when the screen changes. The main test runs once
 * for each generation of the form, with different labels and reason numbers.
 */
import { expect, type Page } from '@playwright/test';

import {
  expectScreen,
  logInFromResetLink,
  openDeepLink,
  returningCustomer,
  start,
  storedLoginOfMina,
  test,
} from './fixtures';

const history = 'https://www.korvel.example/en-ca/account/order-history';
/** This order has one skirt in two sizes. */
const order = '#K700010';

/**
 * Both sizes have the same name, so this matches two checkboxes, and the tests tell them apart
 * with `nth`.
 */
const pieces = (page: Page) => page.getByRole('checkbox', { name: 'Beige Satin Knoll Skirt' });
const proceed = (page: Page) => page.getByTestId('SelectItemsToReturnProceedToReturn');
const request = (page: Page) => page.getByTestId('ReturnRequestFooterSubmitButton');
const reason = (page: Page, place: number) => page.getByTestId('reasonOverlayContainer').nth(place);

/**
 * Ends only when the form shows the chosen text, so that the next step doesn't meet a dialog that
 * is still open.
 */
const chooseReason = async (page: Page, place: number, text: string) => {
  await reason(page, place).click();
  await page.getByRole('dialog').getByRole('button', { name: text }).click();
  await expect(reason(page, place)).toHaveText(text);
};

async function openReturn(page: Page) {
  await openDeepLink(page, history);
  await page.getByText(order).click();
  await page.getByTestId('orderDetailsReturnButton').click();
}

test('"Return items" opens at its order, and an incomplete request shows the first missing answer', async ({
  page,
}) => {
  // On a screen this small, the form doesn't fit, so the checks below depend on the app scrolling
  // to the right place.
  await page.setViewportSize({ width: 320, height: 568 });
  await start(page, { stored: { ...returningCustomer, ...storedLoginOfMina(), country: 'ca' } });
  await openReturn(page);
  const heading = page.getByText(order, { exact: true }).last();
  // The list has scrolled to this order, so its heading is right below the header.
  await expect.poll(async () => (await heading.boundingBox())?.y).toBeLessThan(90);

  // Both conditions must hold for the same element: a product tile that is also a checkbox.
  const offered = page.getByTestId(/^returnProductTile-/).and(page.getByRole('checkbox'));
  for (const place of [0, 1, 2, 3]) await offered.nth(place).press('Space');
  await proceed(page).click();
  const gaps = page.getByText('A selection is required.');
  const address = page.getByTestId('returnSectionItemContainer');
  // Moves down to the address first, so that the first message has to be brought back into view.
  await address.scrollIntoViewIfNeeded();
  await request(page).press('Enter');
  await expect(gaps.first()).toBeInViewport();
  // Four items were selected and none has a reason yet, which gives one message for each.
  await expect(gaps).toHaveCount(4);

  for (const place of [0, 1, 2]) await chooseReason(page, place, 'Did not like the item');
  // The only gap left is at the fourth item. Starting from the first one shows that the form goes
  // to the missing answer and not just to its top.
  await reason(page, 0).scrollIntoViewIfNeeded();
  await request(page).press('Enter');
  await expect(gaps).toHaveCount(1);
  await expect(gaps).toBeInViewport();
  await chooseReason(page, 3, 'Did not like the item');
  // All reasons are now given, so the address is the next missing answer.
  await reason(page, 0).scrollIntoViewIfNeeded();
  await request(page).press('Enter');
  await expect(address.getByText('Add ship from address')).toBeInViewport();

  // The phone's back button returns to the items and keeps the address. The header's back button discards it.
  await address.click();
  await page.getByRole('radio', { name: 'New York' }).click();
  await expect(address).toContainText('New York');
  await page.goBack();
  await proceed(page).click();
  await expect(address).toContainText('New York');
  // Unlike the address, the reasons are not kept after going back to the items.
  await expect(reason(page, 0)).toHaveText('Select a reason');
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await proceed(page).click();
  await expect(address).toHaveText(/Add ship from address/);
});

for (const isSecondGeneration of [true, false]) {
  const generation = isSecondGeneration ? 'second' : 'first';
  test(`two sizes are returned for different reasons, even after a refused request (${generation} generation)`, async ({
    page,
  }) => {
    // The three flags change together, so a run is either entirely first or entirely second
    // generation.
    const flags = {
      isMobileOrdersReturnsV2Enabled: isSecondGeneration,
      isReturnReasonsV2Enabled: isSecondGeneration,
      isMobileReturnMethodsEnabled: isSecondGeneration,
    };
    await start(page, {
      stored: { ...returningCustomer, ...storedLoginOfMina(), country: 'ca' },
      switches: { flags },
    });
    await openReturn(page);
    await expect(pieces(page)).toHaveCount(2);
    // Nothing is selected yet, so this must show a message instead of opening the form.
    await proceed(page).click();
    await expect(page.getByText('Select items to return.')).toBeVisible();
    await pieces(page).nth(0).click();
    await pieces(page).nth(1).click();
    await proceed(page).click();

    // Uses the keyboard, because `isDoubleTap` ignores a second quick tap at the same place.
    await request(page).press('Enter');
    // Two sizes of one product count as two items, each with its own reason.
    await expect(page.getByText('A selection is required.')).toHaveCount(2);
    await reason(page, 0).click();
    // A ratio of 1 requires the whole option to be visible, not just its edge.
    await expect(page.getByRole('dialog').getByText('Wrong item sent')).toBeInViewport({
      ratio: 1,
    });
    await page.keyboard.press('Escape');
    await chooseReason(page, 0, isSecondGeneration ? 'Size — too large' : 'Sizing issue');
    await chooseReason(page, 1, 'Wrong item sent');
    // With this reason, the form offers an e-mail link instead of the submit button. The different
    // reason chosen further down makes the request possible again.
    await expect(request(page)).toBeHidden();
    // On a phone without a mail app, a message shows the e-mail address.
    await page.evaluate(() => korvel?.failNext('openUrl.open', new Error('No app')));
    await page.getByRole('link', { name: /@/ }).click();
    await expect(page.getByRole('alert')).toContainText(/@.+: Something went wrong/);
    await page.getByRole('button', { name: 'Dismiss' }).click();
    await chooseReason(page, 1, 'Did not like the item');
    await page.getByTestId('returnSectionItemContainer').click();
    await page.getByRole('radio', { name: 'New York' }).click();
    await expect(page.getByTestId('returnSectionItemContainer')).toContainText('New York');
    await expect(page.getByText('Return Method')).toHaveCount(isSecondGeneration ? 1 : 0);
    await page.getByTestId('ReturnRequestFooterAcknowledgeReturnPolicy').click();

    // Prepares a refusal for the next request only, so the first press fails and the second is
    // accepted.
    await page.evaluate(() =>
      korvel?.server.answerNext({
        operation: 'returnItemsByOrderId',
        refusal: { message: 'No', errorType: 'BadRequest' },
      }),
    );
    await request(page).click();
    await expect(page.getByText('Something went wrong. Try again.')).toBeVisible();
    // The form has kept its content, so it is enough to press the button again.
    await request(page).click();
    await expect(page.getByText('Return Requested.')).toBeVisible();
    // `[sent].flat()` turns a single request or a list into a list, and its last entry is the one
    // sent after the refusal.
    const sent = await page.evaluate(() => korvel?.server.requests('returnItemsByOrderId'));
    // The first reason has another number in each generation (1182 or 1), while the second is 413
    // in both. Their order follows the items in the form.
    const reasons = [{ reasonId: isSecondGeneration ? 1182 : 1 }, { reasonId: 413 }];
    expect([sent].flat().at(-1)).toMatchObject({ variables: { items: reasons } });
    const number =
      (await page.getByTestId('orderConfirmationOrderNumberValue').textContent()) ?? '';

    // Back doesn't return to a request that the server has accepted.
    await page.goBack();
    await openReturn(page);
    // The return's number now stands in the list, and neither size can be selected for another
    // return.
    await expect(page.getByText(number, { exact: true })).toHaveCount(2);
    await expect(pieces(page)).toHaveCount(0);
  });
}

test('a return and its order close without an error if another customer logs in', async ({
  page,
}) => {
  await start(page, { stored: { ...returningCustomer, ...storedLoginOfMina(), country: 'ca' } });
  await openReturn(page);
  await pieces(page).first().click();
  await proceed(page).click();
  await expect(reason(page, 0)).toBeVisible();

  await logInFromResetLink(page);
  await expectScreen(page, 'OrderHistory');
  await expect(page.getByText('There are no previous orders.').last()).toBeVisible();
  // Checked only after the new customer's empty history is visible. Earlier, it would pass before
  // an error had time to appear.
  await expect(page.getByRole('alert')).toHaveCount(0);
});
