import { expect, type Locator, type Page } from '@playwright/test';

import { cardFields } from './cardFields';
import { listSellableSkus } from '../local/data/sellableSkus';
import {
  storedLoginOfMina,
  expectScreen,
  fillBag,
  openBag,
  openCheckout,
  returningCustomer,
  start,
  test,
} from './fixtures';

const customer = {
  ...returningCustomer,
  ...storedLoginOfMina(),
  country: 'ca',
  lastUsedPaymentMethod: 'credit',
};

/** Presses Tab until the wanted element has the focus, and counts all presses. */
const createKeyboard = (page: Page) => {
  let presses = 0;
  const press = async (key: string) => {
    presses += 1;
    await page.keyboard.press(key);
  };
  const hasFocus = (wanted: Locator) =>
    wanted.evaluateAll((found) => found.some((element) => element === document.activeElement));
  return {
    press,
    count: () => presses,
    async open(wanted: Locator) {
      await expect(wanted.first()).toBeVisible();
      for (let stop = 0; !(await hasFocus(wanted)); stop += 1) {
        expect(stop, `stops on the way to ${wanted}`).toBeLessThan(20);
        await press('Tab');
      }
      await press('Enter');
    },
  };
};

/** Expects that the focused element is on the open screen. */
const expectFocusInFront = (page: Page) =>
  expect
    .poll(() =>
      page.evaluate(() => {
        const { activeElement } = document;
        return activeElement !== document.body && !activeElement?.closest('[aria-hidden="true"]');
      }),
    )
    .toBe(true);

test('an order can be placed by keyboard alone, in few presses', async ({ page }) => {
  await start(page, { stored: customer });
  const keyboard = createKeyboard(page);
  await keyboard.open(page.getByTestId('homeShopButton'));
  await keyboard.open(page.getByTestId('productGridItem_0'));
  await keyboard.open(page.getByTestId('pdpAddToBagButton'));
  await keyboard.open(page.getByTestId('actionItem').and(page.locator(':enabled')));
  const bag = page.getByTestId('pdpShoppingBagLink');
  await expect(bag).toHaveAccessibleName('Bag 01');
  await keyboard.open(bag);
  await keyboard.open(page.getByTestId('shoppingBagGoToCheckoutButton'));

  await keyboard.open(page.getByTestId('checkoutReverifyCVVOption'));
  const code = cardFields(page).getByLabel('CVV');
  await expect(code).toBeVisible();
  while (!(await code.evaluate((field) => field === document.activeElement))) {
    await keyboard.press('Tab');
  }
  for (const digit of '123') await keyboard.press(digit);
  await keyboard.open(page.getByRole('button', { name: 'Confirm' }));
  await expect(page.getByTestId('checkoutPlaceOrderButton')).toBeEnabled();
  await keyboard.open(page.getByTestId('checkoutPlaceOrderButton'));
  await expect(page.getByText('Thank you for shopping.')).toBeVisible();
  await expectFocusInFront(page);
  expect(keyboard.count()).toBeLessThan(65);
});

test('the focus stays in the open screen, and returns to the element that opened it', async ({
  page,
}) => {
  await start(page, { stored: customer });
  const keyboard = createKeyboard(page);
  await keyboard.open(page.getByTestId('homeShopButton'));
  const product = page.getByTestId('productGridItem_2');
  await keyboard.open(product);
  await expectScreen(page, 'ProductDetail');
  for (let stop = 0; stop < 25; stop += 1) {
    await page.keyboard.press('Tab');
    const covered = page.locator('[aria-hidden="true"] :focus');
    await expect(covered).toHaveCount(0);
  }
  await page.goBack();
  await expect(product).toBeFocused();
});

test('the focus cannot reach anything that an open drawer covers', async ({ page }) => {
  await start(page, { stored: customer });
  const keyboard = createKeyboard(page);
  await keyboard.open(page.getByTestId('homeShopButton'));
  await keyboard.open(page.getByTestId('productGridItem_2'));
  const picture = page.getByTestId('pdpGallerryImagesContainer');
  await picture.focus();
  await keyboard.open(page.getByRole('button', { name: 'Item info' }));
  await expect(page.getByRole('button', { name: 'Close', expanded: true })).toBeFocused();
  await picture.focus();
  await expect(picture).not.toBeFocused();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('button', { name: 'Item info' })).toBeFocused();
  await picture.focus();
  await expect(picture).toBeFocused();
});

test('a bar never covers the focused element', async ({ page }) => {
  await start(page, { stored: customer });
  await page.getByTestId('homeProfileButton').click();
  await expect(page.getByTestId('profileOrderHistoryHeading')).toBeVisible();
  const last = page.getByTestId('profileLogoutButton');
  await page.getByTestId('profileShopPreferencesOption').focus();
  while (!(await last.evaluate((button) => button === document.activeElement))) {
    await page.keyboard.press('Tab');
    const isSeen = page.locator(':focus').evaluate((focused) => {
      const { left, top, width, height } = focused.getBoundingClientRect();
      return focused.contains(document.elementFromPoint(left + width / 2, top + height / 2));
    });
    expect(await isSeen).toBe(true);
  }
});

test('while the bag changes, its buttons ignore keys as well as taps', async ({
  page,
  request,
}) => {
  const cartToken = await fillBag(request, listSellableSkus().slice(0, 3));
  await start(page, { stored: { ...returningCustomer, country: 'ca', cartToken } });
  await openBag(page);
  const remove = page.getByTestId('shoppingBagItemRemove');
  const toCheckout = page.getByTestId('shoppingBagGoToCheckoutButton');
  await expect(remove).toHaveCount(3);
  await expect(toCheckout).toBeVisible();
  await page.evaluate(() =>
    korvel?.server.answerNext({ operation: 'deleteItemsFromCart', held: 'answer' }),
  );
  await remove.first().press('Enter');
  await remove.last().press('Enter');
  // The checkout button must ignore the key, too. If it has already disappeared, there is nothing to press.
  await toCheckout.press('Enter', { timeout: 500 }).catch(() => {});
  await page.evaluate(() => korvel?.server.release());
  await expect(remove).toHaveCount(2);
  await expectScreen(page, 'Bag');
});

test('when an item leaves the bag, the focus moves to another one, or stays on the screen if none is left', async ({
  page,
  request,
}) => {
  const cartToken = await fillBag(request, listSellableSkus().slice(0, 3));
  await start(page, { stored: { ...returningCustomer, country: 'ca', cartToken } });
  await openBag(page);
  const remove = page.getByTestId('shoppingBagItemRemove');
  const piece = (place: number) => page.getByTestId(`shoppingBagGoToDetails_${place}`);
  await remove.nth(1).press('Enter');
  await expect(remove).toHaveCount(2);
  await expect(piece(1)).toBeFocused();
  await remove.nth(1).press('Enter');
  await expect(piece(0)).toBeFocused();
  await remove.press('Enter');
  await expect(remove).toHaveCount(0);
  await expectFocusInFront(page);
});

test('pressing a letter moves the focus to the designers with this letter', async ({ page }) => {
  await start(page, { stored: customer });
  const keyboard = createKeyboard(page);
  await keyboard.open(page.getByTestId('homeShopButton'));
  await keyboard.open(page.getByTestId('plpFiltersButton'));
  await keyboard.open(page.getByRole('button', { name: 'M', exact: true }));
  await expect(page.getByRole('checkbox', { name: 'Maison Veldrine' })).toBeFocused();
});

test('a password can be shown by keyboard', async ({ page }) => {
  await start(page, { stored: returningCustomer });
  await page.getByTestId('homeProfileButton').click();
  await page.getByTestId('profileLoginButton').click();
  const password = page.getByTestId('loginPasswordInputbox');
  await password.fill('Secret-2026');
  await createKeyboard(page).open(page.getByTestId('loginShowPasswordButton'));
  await expect(password).not.toHaveAttribute('type', 'password');
  await expect(password).toBeFocused();
});

test('a refusal keeps the focus in place, and the pay button announces a missing payment method', async ({
  page,
  request,
}) => {
  const cartToken = await fillBag(request, listSellableSkus().slice(0, 1));
  await start(page, { stored: { ...customer, cartToken, lastUsedPaymentMethod: undefined } });
  await openBag(page);
  await openCheckout(page);
  const order = page.getByTestId('checkoutPlaceOrderButton');
  await order.press('Enter');
  await expect(page.getByRole('status')).toHaveText('Payment, Required field.');

  /** Presses until the step opens, because the app ignores keys while it requests new prices. */
  const openStep = (option: string, content: Locator) =>
    expect(async () => {
      await page.getByTestId(option).press('Enter', { timeout: 1000 });
      await expect(content).toBeVisible({ timeout: 2000 });
    }).toPass();
  const code = page.getByLabel('PROMO CODE');
  await openStep('checkoutPromoCodeOption', code);
  await code.fill('nothing');
  await code.press('Enter');
  await expect(page.getByText("The promo code 'nothing' is invalid")).toBeVisible();
  await expect(code).toBeFocused();
  await page.goBack();

  const payPal = page.getByTestId('paymentPayPal');
  await openStep('checkoutSelectPaymentOption', payPal);
  await payPal.press('Enter');
  await expect(order).toBeEnabled();
  await page.evaluate(() =>
    korvel?.server.answerNext({
      ...{ operation: 'PlaceOrderPayPal', delay: 1000 },
      refusal: { message: 'No', errorType: 'PaymentDeclined' },
    }),
  );
  await order.press('Enter');
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(order).toBeFocused();
});
