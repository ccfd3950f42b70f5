import { expect, type APIRequestContext, type Page } from '@playwright/test';

import { createSessionToken } from '../local/commerce/sessionToken';
import { listSellableSkus } from '../local/data/sellableSkus';
import type { Switches } from '../src/platform/switches.web';
import {
  fillBag,
  openDeepLink,
  openBag,
  openCheckout,
  pay,
  returningCustomer,
  start,
  test,
} from './fixtures';

const customers = {
  paypal: { customerId: 1001, customerEmail: 'mina@korvel.example', country: 'ca' },
  alipay: { customerId: 1006, customerEmail: 'lian@korvel.example', country: 'cn' },
  klarna: { customerId: 1001, customerEmail: 'mina@korvel.example', country: 'ca' },
};
type Method = keyof typeof customers;

const skus = listSellableSkus().slice(0, 2);

const payButton = (page: Page) => page.getByTestId('checkoutPlaceOrderButton');
const toast = (page: Page, text: string) => page.getByRole('alert').filter({ hasText: text });
const thanks = (page: Page) => page.getByTestId('orderConfirmationOrderTotal');
/** The web page that the app shows, which is a frame in the browser. */
const webPage = (page: Page) => page.frameLocator('iframe');

async function goToCheckout(
  page: Page,
  request: APIRequestContext,
  method: Method,
  switches?: Partial<Switches>,
) {
  const customer = customers[method];
  const { customerId, customerEmail } = customer;
  const { token: userToken } = createSessionToken(customerId, customerEmail, Date.now());
  const cartToken = await fillBag(request, skus);
  const stored = { ...returningCustomer, ...customer, userToken, cartToken };
  await start(page, { stored: { ...stored, lastUsedPaymentMethod: method }, switches });
  await openBag(page);
  await openCheckout(page);
}

async function countOrders(page: Page, method: Method) {
  const { customerEmail } = customers[method];
  const held = await page.evaluate((email) => korvel?.server.customer(email), customerEmail);
  return (held as { orders: unknown[] }).orders.length;
}

/** All data that a payment leaves behind: recorded events, logs and the stores. */
const readTraces = (page: Page) =>
  page.evaluate(() => JSON.stringify([korvel?.record.all(), { ...localStorage }]));

const outcomes = {
  paypal: { leave: 'Leave PayPal?', refuse: 'Cancel and return to KORVEL' },
  alipay: { leave: 'Leave Alipay?', refuse: 'Let Alipay refuse' },
};

for (const method of ['paypal', 'alipay'] as const) {
  const { leave, refuse } = outcomes[method];

  test(`${method}: a customer who leaves or is refused can try again, and orders once`, async ({
    page,
    request,
  }) => {
    await goToCheckout(page, request, method);
    await pay(page);
    await expect(webPage(page).getByText('Pay now')).toBeVisible();
    // If the other app isn't installed, the payment page stays open.
    await webPage(page)
      .locator('body')
      .evaluate(() => location.assign('payment-app://pay'));
    await expect
      .poll(() => page.evaluate(() => korvel?.record.of('openUrl.open')))
      .toEqual([['payment-app://pay']]);
    await expect(page.getByRole('alert')).toHaveCount(0);
    // The phone's back button asks for a confirmation, too.
    await page.goBack();
    const question = page.getByRole('dialog', { name: leave });
    await question.getByRole('button', { name: 'Cancel' }).click();
    await page.getByRole('button', { name: 'Cancel' }).click();
    await question.getByRole('button', { name: 'Confirm' }).click();
    const failure = toast(page, 'Something went wrong');
    await failure.locator('..').getByRole('button').click();
    await expect(failure).toBeHidden();

    await pay(page);
    await webPage(page).getByText(refuse).click();
    await expect(failure).toBeVisible();
    expect(await countOrders(page, method)).toBe(0);

    await pay(page);
    await webPage(page).getByText('return twice').click();
    await expect(thanks(page)).toBeVisible();
    expect(await countOrders(page, method)).toBe(1);
    expect(await readTraces(page)).not.toMatch(/LOCALPAYER|EC-|AUTHORISED|[?&]success=/);
  });

  test(`${method}: an order whose answer is lost is not paid twice`, async ({ page, request }) => {
    await goToCheckout(page, request, method);
    await pay(page);
    await page.evaluate(() =>
      korvel?.server.answerNext({ operation: 'ConfirmOrder', done: true, noAnswer: true }),
    );
    await webPage(page).getByText('Pay now').click();
    await expect(toast(page, 'This transaction is already in progress.')).toBeVisible();
    await expect(page.getByTestId('shoppingBagHeading')).toBeVisible();
    await expect(page.locator('iframe')).toHaveCount(0);
    expect(await countOrders(page, method)).toBe(1);
  });
}

for (const platform of ['android', 'ios'] as const) {
  test(`on ${platform}, a payment page that the phone has ended goes on where it was`, async ({
    page,
    request,
  }) => {
    await goToCheckout(page, request, 'alipay', { platform });
    const begun: string[] = [];
    page.on('request', (sent) => {
      if (sent.url().includes('/connect/gateway')) begun.push(sent.method());
    });
    await pay(page);
    const paid = await webPage(page).getByText('Pay now').getAttribute('href');
    // Leaves only afterwards, because the frame may disappear at once.
    const visit = (url: string | null) =>
      webPage(page)
        .locator('body')
        .evaluate((_, place) => void setTimeout(() => location.assign(place ?? '')), url);
    await visit('https://bank.example/waiting');
    const waiting = webPage(page).getByText('https://bank.example/waiting');
    await expect(waiting).toBeVisible();

    await page.evaluate(() => korvel?.endWebPages());
    if (platform === 'android') await page.getByTestId('loadFailureRetry').click();
    await expect(waiting).toBeVisible();
    await expect(page.getByTestId('loadFailure')).toHaveCount(0);
    await visit(paid);
    await expect(thanks(page)).toBeVisible();
    expect(begun).toEqual(['POST']);
    expect(await countOrders(page, 'alipay')).toBe(1);
  });
}

/** Counts how often the pay button becomes visible again. */
const countReturns = (page: Page) =>
  page.evaluateHandle(() => {
    const sight = { isSeen: true, returns: 0 };
    const look = () => {
      const button = document.querySelector('[data-testid=checkoutPlaceOrderButton]');
      const { left = 0, top = 0, width = 0, height = 0 } = button?.getBoundingClientRect() ?? {};
      const found = document.elementsFromPoint(left + width / 2, top + height / 2);
      const isPart = (element: Element) => element.contains(button) || button?.contains(element);
      // Elements without a background colour are transparent.
      const isColoured = (element: Element) =>
        getComputedStyle(element).backgroundColor !== 'rgba(0, 0, 0, 0)';
      const first = found.find((element) => isPart(element) || isColoured(element));
      const isSeen = Boolean(button && first && isPart(first));
      if (isSeen && !sight.isSeen) sight.returns += 1;
      sight.isSeen = isSeen;
      requestAnimationFrame(look);
    };
    look();
    return sight;
  });

for (const method of ['paypal', 'alipay', 'klarna'] as const) {
  test(`${method}: after the payment, the pay button does not reappear before the confirmation`, async ({
    page,
    request,
  }) => {
    await goToCheckout(page, request, method);
    await page.evaluate(() => korvel?.server.answerNext({ operation: '*', delay: 200, times: 0 }));
    const sight = await countReturns(page);
    await pay(page);
    if (method !== 'klarna') await webPage(page).getByText('Pay now').click();
    await expect(thanks(page)).toBeVisible();
    expect(await sight.jsonValue()).toEqual({ isSeen: false, returns: 0 });
  });
}

test('a link closes the payment page, and the checkout can be used again', async ({
  page,
  request,
}) => {
  await goToCheckout(page, request, 'paypal');
  await pay(page);
  await expect(webPage(page).getByText('Pay now')).toBeVisible();
  await page.goBack();
  const question = page.getByRole('dialog', { name: outcomes.paypal.leave });
  await expect(question).toBeVisible();
  await openDeepLink(page, 'korvel:///en-ca/women/products?colors=Black');
  await expect(page.locator('iframe')).toHaveCount(0);
  await expect(question).toHaveCount(0);

  await openDeepLink(page, 'https://www.korvel.example/en-ca/shopping-bag');
  await page.getByTestId('shoppingBagGoToCheckoutButton').press('Enter');
  await pay(page);
  await webPage(page).getByText('Pay now').click();
  await expect(thanks(page)).toBeVisible();
  expect(await countOrders(page, 'paypal')).toBe(1);
});

test('a web page that failed to load offline can be retried', async ({ page, request }) => {
  await goToCheckout(page, request, 'paypal');
  await page.evaluate(() => korvel?.offline());
  await page.getByRole('button', { name: 'Contact us' }).click();
  await expect(page.getByTestId('loadFailure')).toContainText('No Internet connection.');
  await page.evaluate(() => korvel?.offline(false));
  await page.getByTestId('loadFailureRetry').click();
  await expect(webPage(page).getByText('/en-ca/customer-service/contact-us/')).toBeVisible();
  await page.getByRole('button', { name: 'Done' }).click();
  await expect(payButton(page)).toBeInViewport();
});
