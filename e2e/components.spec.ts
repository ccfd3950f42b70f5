import { expect, type Page } from '@playwright/test';

import { test } from './fixtures';

const open = (page: Page, part: string) => page.goto(`/@components#${part}`);

/** Scrolls the view or list that contains the element. */
const scrollAround = (page: Page, testID: string, top: number) =>
  page.getByTestId(testID).evaluate((element, offset) => {
    let view: Element | null = element;
    while (view && !/auto|scroll/.test(getComputedStyle(view).overflowY)) view = view.parentElement;
    if (view) view.scrollTop = offset;
  }, top);

test.describe('a form', () => {
  const address = {
    firstName: ' Zoë ',
    lastName: 'Ruiz',
    address1: 'Calle 1',
    city: 'León',
    postCode: '24001',
    countryCode: 'ES',
  };

  test('shows its errors, leads from field to field and submits trimmed values', async ({
    page,
  }) => {
    await open(page, 'fullForm');
    const errors = page.getByText('Required field.');
    await page.getByTestId('submit').tap();
    await expect(errors).toHaveCount(7);

    await page.getByTestId('firstName').tap();
    await expect(errors).toHaveCount(6);
    const reading = page.getByTestId('reading');
    await expect(reading).toHaveText('To mend: 6. Tries: 1. City: ');
    await page.keyboard.type('Zo');
    await page.getByRole('button', { name: 'Clear' }).tap();
    await expect(page.getByTestId('firstName')).toHaveValue('');
    await expect(reading).toHaveText('To mend: 6. Tries: 1. City: ');
    for (const value of Object.values(address)) {
      await page.keyboard.type(value);
      await page.keyboard.press('Enter');
    }
    await page.keyboard.type('600');
    await page.getByTestId('submit').tap();
    await expect(page.getByText('Enter at least 7 characters.')).toBeVisible();
    await expect(reading).toHaveText('To mend: 1. Tries: 2. City: León');

    await page.getByTestId('phone').tap();
    await page.getByRole('button', { name: 'Clear' }).tap();
    await expect(page.getByTestId('phone')).toHaveValue('');
    await expect(page.getByTestId('phone')).toBeFocused();
    await expect(page.getByTestId('city')).toHaveValue('León');
    await page.keyboard.type('6001112');
    await page.getByTestId('submit').tap();

    const submitted = page.getByTestId('submitted');
    await expect(submitted).toContainText('"firstName":"Zoë"');
    await expect(submitted).toContainText('"defaultShipping":false');
  });

  test('drops the second of two quick presses while throttling is on', async ({ page }) => {
    // Presses from within the page: two presses by Playwright could be too far apart on a busy machine.
    const pressTwice = () =>
      page.getByTestId('submit').evaluate((button: HTMLElement) => {
        button.click();
        button.click();
      });
    await open(page, 'fullForm');
    for (const [name, value] of Object.entries({ ...address, phone: '6001112' })) {
      await page.getByTestId(name).fill(value);
    }
    const submitted = page.getByTestId('submitted');
    await pressTwice();
    await expect(submitted).toContainText('2 {');

    await page.evaluate(() => korvel?.flag('isButtonThrottlingEnabled', true));
    // Tries repeatedly, because the form gets the new flag a little later.
    await expect(async () => {
      const before = Number.parseInt(await submitted.innerText(), 10);
      await pressTwice();
      await page.waitForTimeout(400);
      await expect(submitted).toContainText(`${before + 1} {`, { timeout: 1 });
    }).toPass();
  });

  test('reveals a password and keeps the input focused', async ({ page }) => {
    await open(page, 'forms');
    const password = page.getByLabel('Password');
    await password.tap();
    await page.getByText('Show', { exact: true }).tap();
    await expect(password).not.toHaveAttribute('type', 'password');
    await expect(password).toBeFocused();
    await page.getByText('Hide', { exact: true }).tap();
    await expect(password).toHaveAttribute('type', 'password');
  });
});

test.describe('a sheet reports once that it has closed', () => {
  const dragDown = async (page: Page) => {
    const browser = await page.context().newCDPSession(page);
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
      browser.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: y === undefined ? [] : [{ x: 60, y }],
      });
    await touch('touchStart', 640);
    for (let y = 650; y < 830; y += 10) await touch('touchMove', y);
    await touch('touchEnd');
  };
  const ways: [string, (page: Page) => Promise<void>][] = [
    ['by a tap beside it', (page) => page.touchscreen.tap(200, 150)],
    ['by the Escape key', (page) => page.keyboard.press('Escape')],
    ['by a drag', dragDown],
    ['by its owner', (page) => page.getByText('Trending').tap()],
  ];
  for (const [name, close] of ways) {
    test(name, async ({ page }) => {
      await open(page, 'sheets');
      for (const heard of ['sort closed', 'sort closed, sort closed']) {
        await page.getByTestId('open-sort').tap();
        await expect(page.getByText('Trending')).toBeInViewport({ ratio: 1 });
        // Waits until the sheet has stopped, because a touch on a moving sheet drags it.
        await page.waitForTimeout(600);
        await close(page);
        await expect(page.getByTestId('heard')).toHaveText(heard);
      }
    });
  }

  test('after a choice from a searched list', async ({ page }) => {
    await open(page, 'sheets');
    await page.getByTestId('open-select').tap();
    await expect(page.getByTestId('countrySearch')).toBeFocused();
    await page.keyboard.type('AFRICAN');
    await page.getByRole('button', { name: 'Central African Republic 7', exact: true }).tap();
    await expect(page.getByTestId('heard')).toHaveText('Central African Republic 7, select closed');
  });
});

for (const sheet of ['sort', 'inPlace']) {
  test(`the keyboard opens the ${sheet} sheet, stays inside it and returns to the button`, async ({
    page,
  }) => {
    await open(page, 'sheets');
    const opener = page.getByTestId(`open-${sheet}`);
    await opener.focus();
    await page.keyboard.press('Enter');
    const dialog = page.locator('[role="dialog"][aria-modal="true"]');
    await expect(dialog).toBeFocused();
    for (let step = 0; step < 12; step += 1) {
      await page.keyboard.press('Tab');
      const isOutside = await dialog.evaluate(
        (element) =>
          document.activeElement !== document.body && !element.contains(document.activeElement),
      );
      expect(isOutside).toBe(false);
    }
    await page.keyboard.press('Escape');
    await expect(opener).toBeFocused();
    await expect(page.getByTestId('heard')).toHaveText(`${sheet} closed`);
  });
}

test('screen readers find a name for every button, link and image, and each title only once', async ({
  page,
}) => {
  const read = () => page.getByTestId('components').ariaSnapshot();
  for (const [part, text] of [
    ['headersAndIcons', 'SecureCheckout'],
    ['cards', 'View All Items'],
  ] as const) {
    await open(page, part);
    await expect.poll(read).toContain(text);
    expect(await read()).not.toMatch(/- (button|link|img)(:| \[|$)/m);
  }
  await open(page, 'title');
  await expect(page.getByRole('heading')).toHaveText('Shopping bag');
  expect((await read()).match(/shopping bag/gi)).toHaveLength(1);
});

test('a large title collapses on scrolling, and does not block the rows under it', async ({
  page,
}) => {
  await open(page, 'title');
  const smallTitle = page.getByTestId('smallTitle').locator('..');
  await expect(smallTitle).toHaveCSS('opacity', '0');
  await scrollAround(page, 'Item 1', 30);
  await expect(smallTitle).toHaveCSS('opacity', '1');

  await scrollAround(page, 'Item 1', 400);
  const rowUnderTitle = page.getByTestId('Item 8');
  await rowUnderTitle.tap();
  await expect(rowUnderTitle).toHaveText('Item 8 — 1');
});

test('a field far down is scrolled to just below the bar', async ({ page }) => {
  await open(page, 'title');
  const bar = await page.getByText('Back').boundingBox();
  await page.getByTestId('toField').tap();
  const top = async () => (await page.getByTestId('field').boundingBox())?.y ?? NaN;
  // The field must be right below the bar. The bar is 45 points high, and "Back" is in its middle.
  await expect.poll(top).toBeCloseTo((bar?.y ?? NaN) + 6 + 45 / 2, 0);
  await page.getByTestId('toTop').tap();
  await expect(page.getByTestId('Item 1')).toBeInViewport();
});

test('a product in a list reacts to a touch at once, and a checkbox reacts to the keyboard', async ({
  page,
}) => {
  await open(page, 'products');
  const tile = page.getByTestId('productGridItem_0');
  await tile.scrollIntoViewIfNeeded();
  const box = await tile.boundingBox();
  const browser = await page.context().newCDPSession(page);
  const touchPoints = [{ x: (box?.x ?? NaN) + 20, y: (box?.y ?? NaN) + 20 }];
  await browser.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints });
  await expect(tile).toHaveCSS('opacity', '0.7');
  await browser.send('Input.dispatchTouchEvent', { type: 'touchCancel', touchPoints: [] });
  await expect(tile).toHaveCSS('opacity', '1');

  await open(page, 'forms');
  const saleBox = page.getByRole('checkbox', { name: 'Sale only' });
  await saleBox.focus();
  await page.keyboard.press('Space');
  await expect(saleBox).toBeChecked();
});

test('placeholders fade into the loaded cards, or change at once with reduced motion', async ({
  page,
}) => {
  // Controls the page's clock, so that the result doesn't depend on the machine's speed.
  await page.clock.install();
  const opacityAfter = async (milliseconds: number) => {
    await page.clock.runFor(milliseconds);
    const copy = page.getByTestId('widget').locator('[aria-hidden="true"][style*="opacity"]');
    return Number(await copy.first().evaluate((element) => getComputedStyle(element).opacity));
  };
  const load = async () => {
    const button = page.getByRole('button', { name: 'Loaded' });
    await expect(button).toBeVisible();
    await page.clock.pauseAt(await page.evaluate(() => Date.now() + 5000));
    await button.tap();
  };

  await open(page, 'cards');
  await load();
  const early = await opacityAfter(100);
  expect(early).toBeLessThan(1);
  expect(early).toBeGreaterThan(0);
  expect(await opacityAfter(2000)).toBe(0);

  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.clock.resume();
  await page.reload();
  await load();
  expect(await opacityAfter(100)).toBe(0);
});
