/*
 * Checks the address form and the list of saved addresses in the checkout, with the price and
 * currency that follow from the chosen address. `openAddresses` brings a customer with a filled
 * bag to that point, and prepares failing or held answers on the way. Theo has no address and gets
 * the empty form, while Mina gets a list of radio buttons. The tests then fill, save, select or
 * delete, and read the outcome from the same checkout option that opened the addresses.
 */
import { expect, type APIRequestContext, type Page } from '@playwright/test';

import { createSessionToken } from '../local/commerce/sessionToken';
import { listSellableSkus } from '../local/data/sellableSkus';
import type { Switches } from '../src/platform/switches.web';
import {
  storedLoginOfMina,
  fillBag,
  openBag,
  openCheckout,
  returningCustomer,
  start,
  test,
} from './fixtures';

/** Theo has no address yet. */
const accountOfTheo = () => ({
  customerId: 1002,
  customerEmail: 'theo@korvel.example',
  userToken: createSessionToken(1002, 'theo@korvel.example', Date.now()).token,
});

/**
 * Serves two purposes: pressing it opens the addresses, and its text shows the address that is
 * chosen at the moment.
 */
const shipping = (page: Page) => page.getByTestId('checkoutAddShippingAddressOption');
const total = (page: Page) => page.getByTestId('checkoutOrderTotalText');
const field = (page: Page, name: string) => page.getByTestId(`shipping${name}InputBox`);
/**
 * These buttons are named by label and value, such as `Street Address, 88 New Gardens`. A string
 * matches a part of the name, so the label with its comma finds the button whatever its value is.
 */
const opener = (page: Page, name: string) => page.getByRole('button', { name: `${name}, ` });
/**
 * Needs `exact`, because `Ontario` alone would also match the opener that is named
 * `State/Province, Ontario`.
 */
const option = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const save = (page: Page) => page.getByRole('button', { name: 'Save address' });
/**
 * For `Edit` and `88 Loom`, the pattern is `^Edit, .*88 Loom`. The street goes into it unescaped,
 * so characters with a meaning in regular expressions would act as such.
 */
const inRow = (page: Page, action: string, street: string) =>
  page.getByRole('button', { name: new RegExp(`^${action}, .*${street}`) });

async function openAddresses(
  page: Page,
  request: APIRequestContext,
  {
    account = {},
    flags = {},
    answers = [],
  }: { account?: object; flags?: Switches['flags']; answers?: object[] },
) {
  const cartToken = await fillBag(request, listSellableSkus().slice(0, 2));
  // The order matters: the account overrides the returning customer, and the country and the bag
  // token override both.
  const stored = { ...returningCustomer, ...account, country: 'ca', cartToken };
  await start(page, { stored, switches: { flags } });
  await openBag(page);
  await openCheckout(page);
  // Queued after the checkout has opened, so that the requests of the bag and the checkout can't
  // use these answers up, and before the press that opens the addresses.
  await request.post('/control/next-answers', { data: answers });
  await shipping(page).click();
}

async function fillPerson(page: Page) {
  await field(page, 'AddressFirstName').fill('Theo');
  await field(page, 'AddressLastName').fill('Lindqvist');
  await field(page, 'Phone').fill('5145550142');
}

/**
 * `text` is what the customer types, and `street` is the suggestion to take. Typing `harb`, for
 * example, offers both 12 and 14 Harbour Road. The last check waits until the form has taken over
 * the choice, so callers can save at once.
 */
async function predict(page: Page, text: string, street: string) {
  await opener(page, 'Street Address').click();
  await page.getByTestId('addressPredictionTextInput').fill(text);
  await page.getByRole('button', { name: street }).click();
  await expect(opener(page, 'Street Address')).toHaveAccessibleName(new RegExp(street));
}

test('a suggested street fills in its city, and clears the state of another place', async ({
  page,
  request,
}) => {
  await openAddresses(page, request, { account: accountOfTheo() });
  // Without an address, the payment option also opens the address form, because payment methods depend on the
  // address.
  await page.getByRole('button', { name: 'Cancel' }).click();
  await page.getByTestId('checkoutSelectPaymentOption').click();
  await fillPerson(page);
  await opener(page, 'State/Province').click();
  await option(page, 'Ontario').click();
  // Makes sure that Ontario was really chosen, or the clearing by the suggestion below would go
  // unnoticed.
  await expect(opener(page, 'State/Province')).toHaveAccessibleName(/Ontario/);
  await predict(page, 'harb', '12 Harbour Road');
  await save(page).click();
  // Exactly one field is missing. The suggestion has filled in the city but cleared Ontario, which
  // doesn't belong to that street.
  await expect(page.getByText('Required field.')).toHaveCount(1);

  await opener(page, 'Country/Region').click();
  await option(page, 'United Kingdom').click();
  await predict(page, 'harb', '14 Harbour Road');
  await save(page).click();
  // The `#7`, the city, the state's code and the postcode were never typed here. They come from
  // the suggestion.
  await expect(shipping(page)).toContainText('14 Harbour Road #7');
  await expect(shipping(page)).toContainText('Edinburgh, EDH, United Kingdom, EH6 6QQ');
  await expect(total(page)).toContainText('£');
});

test('a street without suggestions is saved as it was typed, even offline and after a change', async ({
  page,
  request,
}) => {
  await openAddresses(page, request, { account: accountOfTheo() });
  await fillPerson(page);
  // Types a street and presses the button that offers exactly this text. The final check compares
  // the whole name, so a remainder of an earlier street would fail it.
  const take = async (street: string) => {
    await opener(page, 'Street Address').click();
    const search = page.getByTestId('addressPredictionTextInput');
    await expect(search).toBeFocused();
    await search.fill(street);
    await option(page, street).click();
    await expect(opener(page, 'Street Address')).toHaveAccessibleName(`Street Address, ${street}`);
  };
  await take('88 Residence of the New Gardens, Building C, Entrance 14');
  await page.evaluate(() => korvel?.offline());
  await take('88 New Gardens');
  // Taking a typed street works offline, but saving the address needs the server again.
  await page.evaluate(() => korvel?.offline(false));
  await field(page, 'City').fill('Montreal');
  await field(page, 'Zipcode').fill('H2Y 1C6');
  await save(page).click();
  // A typed street brings no state, so the customer is asked for it, although the city and the
  // postcode are complete.
  await expect(opener(page, 'State/Province')).toHaveAccessibleDescription('Required field.');
  await opener(page, 'State/Province').click();
  await option(page, 'Quebec').click();
  await save(page).click();
  // `88 New Gardens` isn't a part of the first street, `88 Residence of the New Gardens`, so this
  // tells the second choice from the first.
  await expect(shipping(page)).toContainText('88 New Gardens');
});

/** The first request for the states fails; later ones wait for `releaseStates`. */
const lateStates = [
  { operation: 'GetCountryStates', status: 500 },
  { operation: 'GetCountryStates', held: 'request', times: 0 },
];
const releaseStates = (page: Page) =>
  page.evaluate(() => korvel?.server.release('GetCountryStates'));

test('a suggested state is saved, even if the list of states fails to load at first', async ({
  page,
  request,
}) => {
  await openAddresses(page, request, { account: accountOfTheo(), answers: lateStates });
  await fillPerson(page);
  await predict(page, '1250 rue', '1250 Rue Sainte-Catherine');
  const state = opener(page, 'State/Province');
  // The name of the state comes from the suggestion, and is shown even though the list of states
  // hasn't loaded.
  await expect(state).toHaveAccessibleName(/Quebec/);
  await save(page).click();
  await expect(state).toHaveAccessibleDescription('Something went wrong. Try again.');
  // Opens the picker and cancels it, to show that this leaves the suggested state in place. Nobody
  // selects Quebec by hand in this test.
  await state.click();
  await page.getByTestId('shippingStateCancelButton').click();

  await releaseStates(page);
  // The error disappears by itself once the list has arrived. Saving before that could run into
  // the same error again.
  await expect(state).toHaveAccessibleDescription('');
  await save(page).click();
  await expect(shipping(page)).toContainText('Montréal, QC, Canada');
});

test('an address that is submitted before the states are loaded is saved afterwards', async ({
  page,
  request,
}) => {
  // Differs from `lateStates` in that no request fails: the first one is already held, so the
  // address is submitted while the list is still loading.
  const answers = [{ operation: 'GetCountryStates', held: 'request', times: 0 }];
  await openAddresses(page, request, { account: accountOfTheo(), answers });
  await fillPerson(page);
  await predict(page, '1250 rue', '1250 Rue Sainte-Catherine');
  await save(page).click();
  // Proves that the submission is waiting. If the states were released earlier, the test would
  // cover an ordinary save. The button isn't pressed again after the release.
  await expect(page.getByText('Loading')).toBeVisible();
  await releaseStates(page);
  await expect(shipping(page)).toContainText('Montréal, QC, Canada');
});

test('countries that fail to load show an error, and are requested again', async ({
  page,
  request,
}) => {
  // Queued before the app starts, unlike the `answers` of `openAddresses`, so that an early
  // request for the countries fails as well. It stays in force until the reset below.
  await request.post('/control/next-answers', {
    data: { operation: 'getAllCountries', status: 500, times: 0 },
  });
  await openAddresses(page, request, { account: accountOfTheo() });
  await opener(page, 'Country/Region').click();
  await expect(page.getByTestId('loadFailure')).toContainText('Something went wrong. Try again.');
  await request.post('/control/reset');
  // Nothing is pressed between the reset and this click. Playwright waits for the option, so the
  // list must reload by itself.
  await option(page, 'France').click();
  await expect(opener(page, 'Country/Region')).toHaveAccessibleName(/France/);
});

test('an incomplete address shows a message until it is completed', async ({ page, request }) => {
  // Without the predictions, the street is a plain text field, `Address1`, instead of a button
  // that opens a search.
  const flags = { isMobileAddressPredictionEnabled: false };
  const account = accountOfTheo();
  await openAddresses(page, request, { account, flags, answers: lateStates });
  await fillPerson(page);
  await field(page, 'Address1').fill('88 New Gardens');
  await field(page, 'City').fill('Montreal');
  await field(page, 'Zipcode').fill('H2Y 1C6');
  // The app doesn't know yet that the country has states.
  await save(page).click();
  const message = page.getByRole('alert').filter({ hasText: 'Address incomplete' });
  await expect(message).toBeVisible();

  await shipping(page).click();
  // Uses the keyboard, because `isDoubleTap` ignores a second quick tap at the same place.
  await page.getByRole('radio', { name: /88 New Gardens/ }).press('Enter');
  // The address is open for editing again, and its states are still held. The picker is opened
  // first, and the list arrives while it is open.
  await opener(page, 'State/Province').click();
  await releaseStates(page);
  await option(page, 'Quebec').click();
  await save(page).click();
  await expect(message).toBeHidden();
  // The name with `QC` exists only since the state was added. Completing the address doesn't
  // choose it, so it has to be selected.
  await page.getByRole('radio', { name: /Montreal, QC/ }).click();
  await expect(shipping(page)).toContainText('88 New Gardens');
});

test('a typed address stays when the country changes, whether or not that country has its own form', async ({
  page,
  request,
}) => {
  const flags = { isMobileAddressPredictionEnabled: false };
  await openAddresses(page, request, { account: accountOfTheo(), flags });
  await fillPerson(page);
  await field(page, 'Address1').fill('3-14 Minami');
  // Makes the request for the form's layout fail for Japan, and must therefore come before that
  // country is chosen. The street must survive this as well as the successful change to South
  // Korea.
  await page.evaluate(() =>
    korvel?.server.answerNext({ operation: 'getCheckoutPageLayout', status: 500 }),
  );
  await opener(page, 'Country/Region').click();
  await option(page, 'Japan').click();
  await expect(field(page, 'Address1')).toHaveValue('3-14 Minami');

  await opener(page, 'Country/Region').click();
  await option(page, 'South Korea').click();
  // This text belongs to the Korean form. Waiting for it keeps the next lines from typing into the
  // form that is about to be replaced.
  await expect(page.getByText('Find postal code')).toBeVisible();
  await field(page, 'Zipcode').fill('06036');
  await field(page, 'City').fill('Seoul');
  await save(page).click();
  await expect(shipping(page)).toContainText('Seoul, South Korea, 06036');
  await expect(shipping(page)).toContainText('3-14 Minami');
  await expect(total(page)).toContainText('₩');

  await shipping(page).click();
  // An address exists by now, so the option opens the list, and a new form takes one more press.
  await page.getByRole('button', { name: 'Add new address' }).click();
  await fillPerson(page);
  await opener(page, 'Country/Region').click();
  await option(page, 'Germany').click();
  await field(page, 'Address1').fill('Lindenhof 4');
  await field(page, 'City').fill('Berlin');
  await field(page, 'Zipcode').fill('10115');
  await save(page).click();
  await expect(total(page)).toContainText('€');
  await page.getByTestId('backFromSelectionButton').click();
  // German law wants the terms beside the price, and a button that says that the order costs money.
  await expect(page.getByText('By ordering you accept our terms')).toBeVisible();
  await expect(page.getByTestId('checkoutPlaceOrderButton')).toHaveText(/Order and pay/i);
});

test('saved addresses can be selected, edited, made the default and deleted, and the price follows', async ({
  page,
  request,
}) => {
  await openAddresses(page, request, { account: storedLoginOfMina() });
  await page.getByRole('radio', { name: /Passage des Étoffes/ }).click();
  await expect(total(page)).toContainText('€');

  await shipping(page).click();
  await inRow(page, 'Edit', '88 Loom').click();
  await field(page, 'City').fill('Albany');
  await field(page, 'Address2').fill('Floor 3');
  await save(page).click();
  // The `s` flag lets the dots match line breaks too, in case the name spans several lines. `Floor
  // 3` must come before the city.
  const mended = page.getByRole('radio', { name: /Floor 3.*Albany, NY, United States/s });
  await expect(mended).toBeVisible();
  // Editing an address doesn't select it.
  await expect(page.getByRole('radio', { name: /Passage des Étoffes/ })).toBeChecked();
  // Unlike editing, this also selects the address: the option shows Albany, and the total changes
  // from euros to dollars.
  await inRow(page, 'Set default', '88 Loom').click();
  await expect(shipping(page)).toContainText('Albany');
  await expect(total(page)).toContainText('$');

  await shipping(page).click();
  await inRow(page, 'Delete', '88 Loom').click();
  await expect(page.getByRole('radio')).toHaveCount(2);
  await page.getByTestId('backFromSelectionButton').click();
  // After the selected address is deleted, the checkout asks for a new one. It doesn't fall back
  // to one of the two that are left.
  await expect(shipping(page)).toContainText('Add shipping address');
});

test('a double tap deletes only one address, even if the next one moves under the finger late', async ({
  page,
  request,
}) => {
  await openAddresses(page, request, { account: storedLoginOfMina() });
  // The late answer keeps the deleted row on the screen for a while, so the taps below hit it
  // several times before the next row moves up.
  await page.evaluate(() =>
    korvel?.server.answerNext({ operation: 'deleteAddress', answerDelay: 300 }),
  );
  const button = page.getByRole('button', { name: /^Delete, / }).first();
  // Measured once, so that all taps land on the same point, whichever row lies there. Clicking the
  // locator would look for the button again.
  const box = await button.boundingBox();
  if (!box) throw new Error('There is nothing to delete');
  const tap = () => page.touchscreen.tap(box.x + box.width / 2, box.y + box.height / 2);
  const rows = page.getByRole('radio');
  do await tap();
  while ((await rows.count()) > 2);
  // The count has just dropped from 3 to 2, so this tap meets the row that moved under the finger.
  // It must be ignored.
  await tap();
  await expect(rows).toHaveCount(2);
  // Two rows could also remain while a second deletion is still running, so the requests are
  // counted too.
  const deletions = await page.evaluate(() => korvel?.server.requests('deleteAddress'));
  expect(deletions).toHaveLength(1);
});
