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
  /** Names an error that the journey causes on purpose by a part of its text or address. */
  expectError: (part: string) => void;
};

/** Each journey finds the shop as it opens, and fails by an error that it doesn't expect. */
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
        // The navigation library only warns of a call that its next version doesn't know.
        const isOutdated = message.text().includes("'navigate' is deprecated");
        // The browser notes each answer of the shop that fails. What comes of it is for the app to say.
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
  /** What earlier starts have left in the key-value store. */
  stored?: Record<string, unknown>;
  secured?: Record<string, unknown>;
  switches?: Partial<Switches>;
};

export const returningCustomer = { splashVideoViewed: true, preferredGender: 'women' };

/** The local shop's customer who has everything. */
export const mina = { email: 'mina@korvel.example', password: 'Mina-2026' };

/** What the store holds of her, that many milliseconds after her login. */
export const storedLoginOfMina = (sinceLogin = 0) => ({
  customerId: 1001,
  customerEmail: mina.email,
  // Where earlier versions of the app kept it.
  userToken: createSessionToken(1001, mina.email, Date.now() - sinceLogin).token,
});

/** Opens the app on a phone that holds these values; a reload finds what the app has made of them. */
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

/** The open screen, as monitoring records it. */
export const expectScreen = (page: Page, name: string) =>
  expect.poll(async () => (await viewedScreens(page)).at(-1)).toBe(name);

/** A screen that has been open since the start, and may be gone again. */
export const expectViewed = (page: Page, name: string) =>
  expect.poll(() => viewedScreens(page)).toContain(name);

/** What a new customer answers before the shop opens, from the end of the film on. */
export async function completeOnboarding(page: Page) {
  await page.getByTestId('departmentShopWomenswearButton').click();
  await page.getByTestId('notificationYesEnableNotificationsButton').click();
  await page.getByTestId('locationYesEnableLocationServiceButton').click();
  await page.getByTestId('onboardingAccountCloseButton').click();
}

/** Opens the bag, which is then read anew: a cover that comes meanwhile would take half of a press. */
export async function openBag(page: Page, button = 'homeBagButton') {
  const reading = page.waitForResponse(
    (response) => response.request().postData()?.includes('GetCart') ?? false,
  );
  await page.getByTestId(button).click();
  await (await reading).finished();
  await expect(page.getByTestId('shoppingBagLoadingOverlay')).toHaveCount(0);
}

/**
 * Opens the checkout from the bag, and waits until it can be pressed. A press on what is still covered would
 * be tried again and again, each time with the page scrolled elsewhere, and the next one might hit the same
 * place and count as the rest of a double tap.
 */
export async function openCheckout(page: Page) {
  await page.getByTestId('shoppingBagGoToCheckoutButton').click();
  await expect(page.getByTestId('checkoutPlaceOrderButton')).toBeEnabled();
}

/** Presses the button that orders by key: a tap right after one at the same place would count for nothing. */
export async function pay(page: Page) {
  const button = page.getByTestId('checkoutPlaceOrderButton');
  await expect(button).toBeEnabled();
  await button.press('Enter');
}

/** A toast covers nothing that has changed, nor what comes next. */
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

/** Some tiles are reduced, and each of them costs less than what is struck beside it. */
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

/** Puts pieces into a new bag of the shop and gives its token, as if another start had filled it. */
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
