/*
 * Drives the payment screens in a browser: entering a new card, paying with a saved one, deleting
 * saved cards and choosing Klarna. Each test starts with `choosePayment`, which prepares a bag and
 * a login and stops at the list of payment methods. From there a test works through the visible
 * page, and uses the `korvel` object inside the page to disturb the app or to read what the server
 * holds. Card numbers and codes go through `cardFields`, since those inputs are in a nested frame;
 * the holder's name and the expiry date are in the app itself.
 */
import { expect, type APIRequestContext, type Page } from '@playwright/test';

import { listSellableSkus } from '../local/data/sellableSkus';
import type { Switches } from '../src/platform/switches.web';
import { cardFields } from './cardFields';
import {
  storedLoginOfMina,
  expectBelow,
  expectScreen,
  fillBag,
  mina,
  openBag,
  openCheckout,
  pay,
  returningCustomer,
  start,
  tapTwice,
  test,
} from './fixtures';

const skus = listSellableSkus().slice(0, 2);

/**
 * The callback runs inside the browser and can't see variables of the test, so the email is passed
 * as an argument. The cast names just the parts that the tests compare.
 */
const heldOf = async (page: Page) => {
  const held = await page.evaluate((email) => korvel?.server.customer(email), mina.email);
  return held as { orders: { skus: string[]; payment: object }[]; cards: unknown[] };
};
const home = { address: '410 Rue des Tisserands' };
/**
 * A locator is looked up again at each use, so the same call gives the current number of cards
 * after a deletion.
 */
const savedCards = (page: Page) => page.getByTestId('onSelectSavedPaymentMethod');

/** Adds an address to the list of billing addresses, and leaves the list. */
async function billToNewAddress(page: Page) {
  await page.getByRole('button', { name: 'Add new address' }).click();
  await page.getByTestId('shippingAddressFirstNameInputBox').fill('Ada');
  await page.getByTestId('shippingAddressLastNameInputBox').fill('Okafor');
  await page.getByTestId('shippingPhoneInputBox').fill('5145550142');
  // The name is matched as a part of the button's full name, so whatever follows the comma doesn't
  // matter. The search field for predictions is filled next.
  await page.getByRole('button', { name: 'Street Address, ' }).click();
  await page.getByTestId('addressPredictionTextInput').fill('1250 rue');
  await page.getByRole('button', { name: '1250 Rue Sainte-Catherine' }).click();
  // Without `exact`, the name would match any button that contains "save" in upper or lower case.
  await page.getByRole('button', { name: 'SAVE', exact: true }).click();
  // The list is left only once the new address is the checked one. The order in the saved card
  // test relies on this when it expects "Ada" in the billing address.
  await expect(page.getByRole('radio', { checked: true })).toContainText('1250 Rue');
  await page.getByTestId('backFromSelectionButton').click();
}

/** Starts the app with items in the bag, and opens the list of payment methods. */
async function choosePayment(
  page: Page,
  request: APIRequestContext,
  { flags, stored }: { flags?: Switches['flags']; stored?: Record<string, unknown> } = {},
) {
  // The bag has to be filled before the start, because its token is part of the stored state that
  // the app starts with.
  const cartToken = await fillBag(request, skus);
  // `stored` is spread last, so a test can replace any default here, or add to it, as with
  // `lastUsedPaymentMethod`.
  await start(page, {
    stored: { ...returningCustomer, ...storedLoginOfMina(), country: 'ca', cartToken, ...stored },
    switches: { flags },
  });
  await openBag(page);
  await openCheckout(page);
  await page.getByTestId('checkoutSelectPaymentOption').click();
  await expect(page.getByTestId('paymentCreditCard')).toBeVisible();
}

test('a mistyped card can be corrected, pays once and is saved, and no record contains its number', async ({
  page,
  request,
}) => {
  await choosePayment(page, request);
  await page.getByTestId('paymentCreditCard').click();
  const number = cardFields(page).getByLabel('Card number');
  const code = cardFields(page).getByLabel('CVV');
  const submit = page.getByTestId('paymentAddCardButton');

  await page.getByTestId('paymentCardHolderNameInputBox').fill('Mina Okafor');
  await number.fill('3056 9309 0259 04');
  await code.fill('123');
  await page.getByTestId('paymentCardMonthInputBox').fill('12');
  await page.getByTestId('paymentCardYearInputBox').fill('49');
  await submit.click();
  // The refused number leaves the form open with its other fields filled. Below, only the number
  // is replaced, and the code and date aren't typed again.
  await expect(page.getByText('Unsupported card type.')).toBeVisible();

  await page.getByRole('button', { name: /Same as shipping/i }).click();
  await page.getByRole('radio', { name: /88 Loom Street/ }).click();
  await page.getByText('Save card details').click();
  // The card service is still reading the number when the button is pressed. The press takes effect
  // afterwards.
  await number.fill('4000000000003220');
  await submit.click();
  await expect(page.getByTestId('checkoutSelectPaymentOption')).toContainText('•••• 3220');
  await pay(page);
  await expect(page.getByTestId('orderConfirmationOrderTotal')).toBeVisible();

  const { orders, cards } = await heldOf(page);
  // `toMatchObject` ignores extra properties but compares the length of arrays, so a second order
  // or a third item would fail here.
  expect(orders).toMatchObject([
    {
      ...{ skus, payment: { network: 'visa', lastDigits: '3220' } },
      ...{ shippingAddress: home, billingAddress: { address: '88 Loom Street, Apt 5' } },
    },
  ]);
  // The customer starts with three saved cards, as the deletion test shows, and the new one makes
  // four.
  expect(cards).toHaveLength(4);
  // The app fetches the saved cards again after the order, so that the next checkout lists the new card.
  const askedSince = async () => {
    const requests = await page.evaluate(() => korvel?.server.requests());
    const operations = (requests as { operation: string }[]).map(({ operation }) => operation);
    // Drops what was requested before the last `ConfirmOrder`. From GetSavedCards, ConfirmOrder,
    // GetSavedCards, the last two remain, so the fetch from before the order can't satisfy the
    // check.
    return operations.slice(operations.lastIndexOf('ConfirmOrder'));
  };
  await expect.poll(askedSince).toContain('GetSavedCards');
  const recorded = await page.evaluate(() => JSON.stringify(korvel?.record.all()));
  const kept = await page.evaluate(() => JSON.stringify({ ...localStorage }));
  const sent = await page.evaluate(() => korvel?.server.requests('PlaceOrderCredit'));
  // Takes the digits of the card number from the order request. The first element, the whole
  // match, is skipped, and without a match `mapped` is empty.
  const [, mapped = ''] = /"cardNumber":"(\d+)"/.exec(JSON.stringify(sent)) ?? [];
  // Rejects an empty result before the search below. The pattern asks for 1 + 11 + 4 = 16 digits
  // with the ending of the typed card, but leaves the middle open, so the sent number may differ
  // from the typed one. Both are therefore searched for.
  expect(mapped).toMatch(/^4\d{11}3220$/);
  for (const secret of ['4000000000003220', mapped]) {
    expect(recorded + kept).not.toContain(secret);
  }
});

test('after a correction, a new card is submitted only when the button is pressed again', async ({
  page,
  request,
}) => {
  await choosePayment(page, request);
  await page.getByTestId('paymentCreditCard').click();
  const code = cardFields(page).getByLabel('CVV');
  const year = page.getByTestId('paymentCardYearInputBox');
  const submit = page.getByTestId('paymentAddCardButton');
  await page.getByTestId('paymentCardHolderNameInputBox').fill('Mina Okafor');
  await cardFields(page).getByLabel('Card number').fill('4111111111111111');
  await page.getByTestId('paymentCardMonthInputBox').fill('12');
  await year.fill('48');
  // The code is still empty, so this press fails. It must not be remembered: once the form is
  // complete, the app has to stay on it until the next press.
  await submit.click();
  await expect(page.getByText('Required field.')).toBeVisible();

  await code.fill('123');
  // Leaving the field makes the host read the card.
  await year.click();
  await expect(page.getByText('Required field.')).toBeHidden();
  await year.fill('49');
  // By now all fields are valid and one was edited again. If the earlier press were still pending,
  // the screen would have closed.
  await expectScreen(page, 'AddCreditCard');
  await submit.click();
  await expect(page.getByTestId('checkoutSelectPaymentOption')).toContainText('•••• 1111');
});

test('card fields that the phone has ended come back empty', async ({ page, request }) => {
  await choosePayment(page, request);
  await page.getByTestId('paymentCreditCard').click();
  const year = page.getByTestId('paymentCardYearInputBox');
  const submit = page.getByTestId('paymentAddCardButton');
  const typeCard = async () => {
    await cardFields(page).getByLabel('Card number').fill('4111111111111111');
    await cardFields(page).getByLabel('CVV').fill('123');
    // Moves the focus out of the card frame, so that the host reads the card before the form is
    // submitted.
    await year.click();
  };
  await page.getByTestId('paymentCardHolderNameInputBox').fill('Mina Okafor');
  await page.getByTestId('paymentCardMonthInputBox').fill('12');
  await year.fill('49');
  await typeCard();
  await page.evaluate(() => korvel?.endWebPages());
  await page.getByTestId('loadFailureRetry').click();
  await expect(cardFields(page).getByLabel('Card number')).toBeVisible();
  await submit.click();
  // The two errors are for the number and the code. Name, month and year keep their values, which
  // is why `typeCard` alone is enough to complete the form again.
  await expect(page.getByText('Required field.')).toHaveCount(2);
  await typeCard();
  await submit.click();
  await expect(page.getByTestId('checkoutSelectPaymentOption')).toContainText('•••• 1111');
});

test('a saved card needs only its code to pay, and can be deleted', async ({ page, request }) => {
  await choosePayment(page, request, { stored: { lastUsedPaymentMethod: 'credit' } });
  await expect(savedCards(page)).toHaveCount(3);
  await page.getByTestId('onDeleteSavedPaymentMethod').first().click();
  // The next card moves under the finger. If it was selected, the list would close.
  await tapTwice(page.getByTestId('onCancelDeleteSavedPaymentMethod').first());
  await page.getByTestId('onDeleteSavedPaymentMethod').first().click();
  await page.getByTestId('onConfirmDeleteSavedPaymentMethod').first().click();
  const deleted = page.getByRole('alert').filter({ hasText: 'has been deleted' });
  await expectBelow(deleted, page.getByText('Add Credit Card'));
  await expect(savedCards(page)).toHaveCount(2);

  await savedCards(page).last().click();
  await page.getByTestId('checkoutReverifyCVVOption').click();
  await page.getByRole('button', { name: /Same as shipping/i }).click();
  await billToNewAddress(page);
  const code = cardFields(page).getByLabel('CVV');
  // Has as many digits as the correct code below, so the error isn't about the length.
  await code.fill('0000');
  await page.getByRole('button', { name: 'Confirm' }).click();
  await expect(page.getByText('Invalid CVV.')).toBeVisible();
  // "Confirm" needn't be pressed again: the first press takes effect once the code is right.
  await code.fill('1234');
  await expect(page.getByTestId('checkoutReverifyCVVOption')).toContainText('••••');
  await pay(page);
  await expect(page.getByTestId('orderConfirmationOrderTotal')).toBeVisible();
  const { orders, cards } = await heldOf(page);
  expect(orders).toMatchObject([
    {
      ...{ skus, payment: { network: 'amex' } },
      ...{ shippingAddress: home, billingAddress: { firstName: 'Ada' } },
    },
  ]);
  // Three cards less the deleted one. Paying with a saved card must not save it a second time.
  expect(cards).toHaveLength(2);
});

test('after the last saved card is deleted, the checkout no longer asks for its code', async ({
  page,
  request,
}) => {
  await choosePayment(page, request, { stored: { lastUsedPaymentMethod: 'credit' } });
  for (const left of [2, 1, 0]) {
    await page.getByTestId('onDeleteSavedPaymentMethod').first().press('Enter');
    const confirm = page.getByTestId('onConfirmDeleteSavedPaymentMethod').first();
    // `press` doesn't wait until the button is enabled.
    await expect(confirm).toBeEnabled();
    await confirm.press('Enter');
    // Waits for the row to go, so that `first()` means the next card in the following round.
    await expect(savedCards(page)).toHaveCount(left);
    // Messages of earlier rounds may still be there, and an assertion on several matches would
    // fail, hence `last()`.
    await expect(page.getByRole('alert').last()).toContainText('has been deleted');
  }
  await page.goBack();
  // The stored state still names credit as the last used method, but with no card left the
  // checkout has to ask for a choice.
  await expect(page.getByTestId('checkoutSelectPaymentOption')).toContainText('Select payment');
  await expect(page.getByTestId('checkoutReverifyCVVOption')).toHaveCount(0);
});

test('information about Klarna can be opened without choosing it, and Klarna can be chosen by keyboard', async ({
  page,
  request,
}) => {
  await choosePayment(page, request, { flags: { isMobileKlarnaOSMEnabled: true } });
  await page.getByRole('link', { name: 'Learn more' }).tap();
  await expectScreen(page, 'Web View');
  await page.goBack();
  await page.getByRole('button', { name: 'Klarna', exact: true }).press('Enter');
  await expect(page.getByTestId('checkoutSelectPaymentOption')).toContainText('Klarna');
});

test('Klarna’s message stays until there is an answer for the new total, and disappears without a new message', async ({
  page,
  request,
}) => {
  await choosePayment(page, request, { flags: { isMobileKlarnaOSMEnabled: true } });
  const message = page.getByText('4 interest-free payments');
  await expect(message).toBeVisible();
  let answer = () => {};
  // The function given to a promise runs at once, so `answer` already resolves it when the route
  // is set up.
  const isAnswered = new Promise<void>((resolve) => (answer = resolve));
  // Set up after the first message is visible; otherwise that message would be held back too. The
  // empty list of nodes is an answer without a message.
  await page.route(/purchase_amount/, async (route) => {
    await isAnswered;
    await route.fulfill({ json: { content: { nodes: [] } } });
  });
  // Starts to wait before the total changes, and is awaited later. Started afterwards, it could
  // miss the request.
  const asked = page.waitForRequest(/purchase_amount/);
  await page.evaluate(async () => {
    await korvel?.server.set({ automaticCode: 'ATELIER20' });
    korvel?.leaveApp();
  });
  // The app requests the prices again when it returns.
  await page.evaluate(() => korvel?.returnToApp());
  await asked;
  await page.evaluate(() => new Promise((painted) => setTimeout(painted, 200)));
  // Looks once, without retrying. `toBeVisible` would also accept a message that disappeared and
  // came back.
  expect(await message.isVisible()).toBe(true);
  answer();
  await expect(message).toBeHidden();
});

test('while saved cards are switched off, the app neither shows nor saves any', async ({
  page,
  request,
}) => {
  await choosePayment(page, request, { flags: { isMobileSavedPaymentsEnabled: false } });
  await expect(savedCards(page)).toHaveCount(0);
  await page.getByTestId('paymentCreditCard').click();
  // An absent element counts as hidden, so the form must have loaded before the next check means
  // anything.
  await expect(cardFields(page).getByLabel('Card number')).toBeVisible();
  await expect(page.getByText('Save card details')).toBeHidden();
});
