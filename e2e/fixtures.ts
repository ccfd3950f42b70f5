import {
  type APIRequestContext,
  expect,
  type Locator,
  type Page,
  test as journey,
} from '@playwright/test';

import { createSessionToken } from '../local/commerce/sessionToken';
import type { Switches } from '../src/platform/switches.web';

type Surroundings = {
  openedShop: void;
  /**
   * Expects an error that the test causes on purpose: without it, the test fails. `part` is a part of the
   * error's message or URL.
   */
  expectError: (part: string) => void;
};

/** Resets the local shop before each test, and fails the test on an unexpected error. */
export const test = journey.extend<Surroundings>({
  openedShop: [
    async ({ request }, run) => {
      await request.post('/control/reset');
      await run();
    },
    { auto: true },
  ],
  expectError: [
    async ({ context }, run) => {
      const errors: string[] = [];
      const expected: string[] = [];
      context.on('weberror', (thrown) => {
        const error = thrown.error();
        errors.push(error.stack ?? error.message);
      });
      context.on('console', (message) => {
        const { url } = message.location();
        // React Navigation only warns about outdated calls of `navigate`. Here, they fail the test.
        const isOutdated = message.text().includes("'navigate' is deprecated");
        // Ignores failed GraphQL requests, which the browser logs as errors: the app handles them itself.
        if (isOutdated || (message.type() === 'error' && !url.includes('/graphql/'))) {
          errors.push(`${message.text()} (${url})`);
        }
      });
      await run((part) => void expected.push(part));
      const isExpected = (error: string) => expected.some((part) => error.includes(part));
      expect(errors.filter((error) => !isExpected(error))).toEqual([]);
      const hasCome = (part: string) => errors.some((error) => error.includes(part));
      expect(expected.filter((part) => !hasCome(part))).toEqual([]);
    },
    { auto: true },
  ],
});

export type StartOptions = {
  /** Values that earlier starts of the app have left in the key-value store. */
  stored?: Record<string, unknown>;
  secured?: Record<string, unknown>;
  switches?: Partial<Switches>;
};

export const returningCustomer = { splashVideoViewed: true, preferredGender: 'women' };

/** The local shop's customer with orders, cards, addresses and wishes. */
export const mina = { email: 'mina@korvel.example', password: 'Mina-2026' };

/** The values that the app stores at Mina's login. `sinceLogin` is the time since then, in milliseconds. */
export const storedLoginOfMina = (sinceLogin = 0) => ({
  customerId: 1001,
  customerEmail: mina.email,
  // Earlier versions of the app kept the token here.
  userToken: createSessionToken(1001, mina.email, Date.now() - sinceLogin).token,
});

/** Opens the app with these stored values. A reload doesn't reset them. */
export async function start(
  page: Page,
  { stored = {}, secured = {}, switches = {} }: StartOptions,
) {
  await page.addInitScript(
    ([stores, changed]) => {
      if (sessionStorage.getItem('prepared')) return;
      sessionStorage.setItem('prepared', 'yes');
      sessionStorage.setItem('korvel-switches', JSON.stringify(changed));
      for (const [store, values] of Object.entries(stores)) {
        for (const [key, value] of Object.entries(values)) {
          localStorage.setItem(`${store}/${key}`, JSON.stringify(value));
        }
      }
    },
    [{ keyValueStore: stored, secureStore: secured }, switches] as const,
  );
  await page.goto('/');
}

const viewedScreens = (page: Page) =>
  page.evaluate(() => korvel?.record.of('monitoring.startView').map(([, name]) => name) ?? []);

/** Expects that this is the open screen, as monitoring records it. */
export const expectScreen = (page: Page, name: string) =>
  expect.poll(async () => (await viewedScreens(page)).at(-1)).toBe(name);

/** Expects that this screen was opened at some time since the start, even if it is closed now. */
export const expectViewed = (page: Page, name: string) =>
  expect.poll(() => viewedScreens(page)).toContain(name);

/**
 * Answers the questions of the onboarding, which follow its film. Uses the keyboard, because `isDoubleTap` ignores a
 * second quick tap at the same place.
 */
export async function completeOnboarding(page: Page) {
  await page.getByTestId('departmentShopWomenswearButton').click();
  await page.getByTestId('notificationYesEnableNotificationsButton').press('Enter');
  await page.getByTestId('locationYesEnableLocationServiceButton').press('Enter');
  await page.getByTestId('onboardingAccountCloseButton').press('Enter');
}

/**
 * Opens the bag, and waits until it has been fetched again. Until then, a loading overlay could interrupt a
 * press.
 */
export async function openBag(page: Page, button = 'homeBagButton') {
  const reading = page.waitForResponse(
    (response) => response.request().postData()?.includes('GetCart') ?? false,
  );
  await page.getByTestId(button).click();
  await (await reading).finished();
  await expect(page.getByTestId('shoppingBagLoadingOverlay')).toHaveCount(0);
}

/** Waits for the pay button, because `isDoubleTap` could ignore a click that Playwright has to retry. */
export async function openCheckout(page: Page) {
  await page.getByTestId('shoppingBagGoToCheckoutButton').click();
  await expect(page.getByTestId('checkoutPlaceOrderButton')).toBeEnabled();
}

/** Uses the keyboard, because `isDoubleTap` ignores a second quick tap at the same place. */
export async function pay(page: Page) {
  const button = page.getByTestId('checkoutPlaceOrderButton');
  await expect(button).toBeEnabled();
  await button.press('Enter');
}

/**
 * Taps twice at one place. Both events have the same time, but the second one is handled a second later, as on a busy
 * phone.
 */
export async function tapTwice(button: Locator) {
  // With `trial`, Playwright doesn't click. It only scrolls to the button, and waits until it stops moving.
  await button.click({ trial: true });
  const place = await button.boundingBox();
  if (!place) throw new Error('There is nothing to tap');
  await button.page().evaluate(
    async ([x, y]) => {
      const place = { clientX: x, clientY: y, detail: 1 };
      const click = () => new MouseEvent('click', { bubbles: true, cancelable: true, ...place });
      for (const tap of [click(), click()]) {
        document.elementFromPoint(x, y)?.dispatchEvent(tap);
        await new Promise((resolve) => setTimeout(resolve, 1000));
      }
    },
    [place.x + place.width / 2, place.y + place.height / 2] as const,
  );
}

/** Expects that the toast doesn't cover this element. */
export const expectBelow = (toast: Locator, view: Locator) =>
  expect
    .poll(async () => {
      const [band, place] = await Promise.all([
        toast.locator('..').boundingBox(),
        view.boundingBox(),
      ]);
      return Boolean(band && place && place.y >= band.y + band.height);
    })
    .toBe(true);

/**
 * Expects that some tiles show a reduced price, and that it is lower than the crossed-out price beside it.
 */
export const expectReductions = (page: Page) =>
  expect
    .poll(async () => {
      const reductions = await page.getByTestId(/^productTilePrice/).evaluateAll((prices) => {
        const isStruck = (text: Element) =>
          getComputedStyle(text).textDecorationLine === 'line-through';
        const read = (text: Element) => Number(text.textContent?.replace(/\D/g, ''));
        return prices.flatMap((price) => {
          const former = price.nextElementSibling;
          return former ? !isStruck(price) && isStruck(former) && read(price) < read(former) : [];
        });
      });
      return [...new Set(reductions)];
    })
    .toEqual([true]);

export const openDeepLink = (page: Page, link: string) =>
  page.evaluate((url) => korvel?.link(url), link);

/** Another customer follows a link for a new password, and logs in without a logout of the last one. */
export async function logInFromResetLink(page: Page) {
  await openDeepLink(page, 'https://www.korvel.example/en-ca/account/reset-password/t0ken');
  await expectScreen(page, 'Web View');
  await page.goBack();
  await page.getByTestId('loginEmailInputbox').fill('theo@korvel.example');
  await page.getByTestId('loginPasswordInputbox').fill('Theo-2026');
  await page.getByTestId('loginPasswordInputbox').press('Enter');
}

/** Fills a new bag in the local shop, and returns its token. The app can then start with this bag. */
export async function fillBag(request: APIRequestContext, skus: string[]): Promise<string> {
  const ask = async (query: string) => {
    const answer = await request.post('/graphql/commerce', { data: { query } });
    return (await answer.json()).data;
  };
  const place = 'languageCode: "en", countryCode: "CA", shippingTotal: 0';
  const { token } = (await ask(`{ getCart(${place}) { token } }`)).getCart;
  const change = `token: "${token}", skus: ${JSON.stringify(skus)}, ${place}`;
  await ask(`mutation { addItemsToCartV2(${change}) { token } }`);
  return token;
}
