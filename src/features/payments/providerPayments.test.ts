import { createSessionToken } from '../../../local/commerce/sessionToken';
import { listSellableSkus } from '../../../local/data/sellableSkus';
import { openTestShop } from '../../../local/testShop';
import { settings } from '../../base/settings/settings';
import { i18n } from '../../i18n/localeSetup';
import { applePaySheet } from '../../platform/applePayManagers/index.web';
import { answerNext, failNext } from '../../platform/fake.web';
import { incomingEvents } from '../../platform/incomingEvents.web';
import { record } from '../../platform/record';
import type { ScreenCheckout } from '../checkout/checkoutState';
import { startedPayments } from '../checkout/startedPayments';
import { startTestCheckout } from '../checkout/testCheckout';
import { alipayProviderFlow } from './flows/alipayProvider';
import { createApplePayFlow } from './flows/applePay';
import { klarnaFlow } from './flows/klarna';

const vera = { customerId: 1004, email: 'vera@korvel.example', country: 'us' };
const haru = { customerId: 1003, email: 'haru@korvel.example', country: 'jp' };
const kai = { customerId: 1007, email: 'kai@korvel.example', country: 'hk' };

const [coat = ''] = listSellableSkus();

const shop = openTestShop();
let close = () => {};

afterEach(() => {
  close();
  // Payment tokens and return links may reach only the payment SDKs, not analytics or monitoring.
  const others = record
    .all()
    .filter(({ operation }) => !/^(?:cardPayments|stripeApplePayManager)\./.test(operation));
  expect(JSON.stringify(others)).not.toMatch(/pm_local|_secret_|safepay|sealed-by-apple/);
});

type Way = {
  method: string;
  customer: typeof vera;
  /** The SDK call during which the customer pays. */
  paying: 'cardPayments.authenticate' | 'cardPayments.confirmRedirectPayment';
  pay: (checkout: ScreenCheckout) => Promise<void>;
};
const applePay: Way = {
  method: 'applePay',
  customer: vera,
  paying: 'cardPayments.authenticate',
  pay: ({ placeOrder }) => placeOrder(createApplePayFlow()),
};
const otherApplePay: Way = { ...applePay, customer: haru };
const klarna: Way = {
  method: 'klarna',
  customer: vera,
  paying: 'cardPayments.confirmRedirectPayment',
  pay: ({ placeOrder }) => placeOrder(klarnaFlow),
};
const alipay: Way = {
  method: 'alipay',
  customer: kai,
  paying: 'cardPayments.confirmRedirectPayment',
  pay: ({ placeOrder }) => placeOrder(alipayProviderFlow),
};

/** Opens a checkout that has prices, and selects the payment method. */
async function start({ method, customer, pay }: Way) {
  const { customerId, email } = customer;
  const token = createSessionToken(customerId, email, Date.now()).token;
  record.clear();
  const flags = { isMobileCheckoutEnhancedErrorsEnabled: true };
  const started = await startTestCheckout({ ...customer, token, flags });
  close = started.close;
  const { checkout, waitFor, open } = started;
  await open(coat);
  const choose = async () => {
    await waitFor(() => expect(checkout().loadingPaymentMethods).toBe(false));
    const chosen = checkout().paymentMethods.find(({ name }) => name === method);
    expect(chosen).toBeDefined();
    checkout().setPaymentMethod(chosen);
  };
  await choose();
  return {
    ...started,
    choose,
    pay: () => pay(checkout()),
    orders: async () => (await shop.customer(email)).orders,
  };
}

const events = () => record.of('firebaseAnalytics.logEvent').map(([name]) => name);
const asked = async (operation: string) => (await shop.requests(operation)).length;
const [failed, lost] = [i18n.t('error.internalError'), i18n.t('error.postAuthGetOrderError')];
const own = 'Ask your bank';
const refusal = {
  message: 'No',
  errorType: 'PaymentDeclined',
  errorInfo: { userMessage: own },
};

test.each([applePay, otherApplePay, klarna, alipay])(
  '$method in $customer.country: two presses make one order',
  async (way) => {
    const { pay, orders, opened, expectMessages, checkout } = await start(way);
    await Promise.all([pay(), pay()]);
    await expectMessages([]);
    expect(await orders()).toMatchObject([{ skus: [coat], payment: { method: way.method } }]);
    expect(opened()).toHaveLength(1);
    expect(checkout().values).toMatchObject({ skus: undefined, token: undefined });
    expect(checkout()).toMatchObject({ loadingPlaceOrder: false, loadingStripe: false });
  },
);

test.each([
  { way: applePay, operation: 'PlaceOrderApplePay' },
  { way: klarna, operation: 'PlaceOrderKlarna' },
  { way: klarna, operation: 'ConfirmOrder' },
  { way: alipay, operation: 'PlaceOrderAlipay' },
  { way: alipay, operation: 'ConfirmOrder' },
])(
  '$way.method: if the shop refuses $operation, the customer sees why and can try again',
  async ({ way, operation }) => {
    const { pay, orders, expectMessages, checkout } = await start(way);
    await shop.answerNext({ operation, refusal });
    await pay();
    await expectMessages([own]);
    expect(await orders()).toEqual([]);
    expect(checkout()).toMatchObject({ loadingPlaceOrder: false, loadingStripe: false });
    await pay();
    expect(await orders()).toHaveLength(1);
  },
);

test.each([
  { way: applePay, operation: 'PlaceOrderApplePay', made: 1 },
  { way: klarna, operation: 'ConfirmOrder', made: 1 },
  { way: alipay, operation: 'ConfirmOrder', made: 1 },
  // Nothing has been paid yet, but the app can't know that.
  { way: klarna, operation: 'PlaceOrderKlarna', made: 0 },
])(
  '$way.method: if the answer to $operation is lost, the request isn’t sent again',
  async ({ way, operation, made }) => {
    const { pay, orders, expectMessages, visitsToBag } = await start(way);
    await shop.answerNext({ operation, done: true, noAnswer: true });
    await pay();
    await expectMessages([lost]);
    expect(visitsToBag()).toBe(1);
    await pay();
    expect(await asked(operation)).toBe(1);
    expect(await orders()).toHaveLength(made);
  },
);

/** The bank wants to know whether it is the customer. */
const asksBank = JSON.stringify({ paymentMethodId: 'pm_local_authenticate' });

// The SDKs report a refusal and a lost connection in the same way: only the payment's status tells them apart.
test.each([
  { way: applePay, status: 'RequiresConfirmation', outcome: 'ordered' },
  { way: applePay, status: 'Processing', outcome: 'ordered' },
  { way: applePay, status: 'RequiresPaymentMethod', outcome: 'refused' },
  { way: applePay, status: 'RequiresAction', outcome: 'unknown' },
  { way: klarna, status: 'RequiresCapture', outcome: 'ordered' },
  { way: klarna, status: 'Processing', outcome: 'unknown' },
  { way: klarna, status: 'Canceled', outcome: 'refused' },
  { way: klarna, status: 'Unknown', outcome: 'unknown' },
  { way: alipay, status: 'Succeeded', outcome: 'ordered' },
  { way: alipay, status: 'Processing', outcome: 'unknown' },
  { way: alipay, status: 'RequiresPaymentMethod', outcome: 'refused' },
] as const)(
  '$way.method: a payment that ends with an error and the status "$status" is $outcome',
  async ({ way, status, outcome }) => {
    const { pay, orders, expectMessages, visitsToBag } = await start(way);
    if (way === applePay) answerNext('stripeApplePayManager.paymentRequest', asksBank);
    answerNext(way.paying, { error: { code: 'Failed', message: 'It failed' } });
    answerNext('cardPayments.fetchStatus', status);
    await pay();
    await expectMessages({ ordered: [], refused: [failed], unknown: [lost] }[outcome]);
    expect(visitsToBag()).toBe(outcome === 'unknown' ? 1 : 0);
    expect(await orders()).toHaveLength(outcome === 'ordered' ? 1 : 0);
    const open = startedPayments.read().filter(({ draft }) => draft);
    expect(open).toHaveLength(outcome === 'unknown' ? 1 : 0);
    // Only a refused payment can be repeated.
    await pay();
    expect(await orders()).toHaveLength(outcome === 'unknown' ? 0 : 1);
  },
);

describe.each([klarna, alipay])('$method', (way) => {
  const leave = way.paying;

  test('a customer who comes back without paying sees no error, and can try again', async () => {
    const { pay, orders, expectMessages } = await start(way);
    answerNext(leave, { error: { code: 'Canceled', message: '' } });
    await pay();
    await expectMessages([]);
    expect(await asked('ConfirmOrder')).toBe(0);
    expect(record.of('monitoring.addAction')).toContainEqual([
      way.method === 'klarna' ? 'Klarna' : 'AlipayStripe',
      { canceled: 1 },
    ]);
    await pay();
    expect(await orders()).toHaveLength(1);
  });

  test('if the return link arrives twice, the order is confirmed once', async () => {
    const { pay, orders } = await start(way);
    const paid = pay();
    const link = await new Promise<string>((resolve) => {
      incomingEvents.addListener('link', resolve);
    });
    incomingEvents.emit('link', link);
    await paid;
    incomingEvents.emit('link', link);
    expect(await asked('ConfirmOrder')).toBe(1);
    expect(await orders()).toHaveLength(1);
  });

  test('if the provider refuses the payment, no order is placed', async () => {
    const { pay, orders, expectMessages } = await start(way);
    answerNext(leave, { error: { code: 'Failed', type: 'card_error', message: 'No' } });
    await pay();
    await expectMessages([failed]);
    expect(await orders()).toEqual([]);
  });

  test('if the connection is lost after the payment, the order is placed once it is back', async () => {
    const { pay, orders, expectMessages } = await start(way);
    answerNext(leave, { error: { code: 'Failed', message: 'The network connection was lost.' } });
    failNext('cardPayments.fetchStatus');
    answerNext('cardPayments.fetchStatus', 'Succeeded');
    await pay();
    await expectMessages([]);
    expect(await orders()).toHaveLength(1);
  });

  test('if the connection is lost during the payment, the customer isn’t asked to pay again', async () => {
    const { pay, expectMessages, visitsToBag } = await start(way);
    answerNext(leave, { error: { code: 'Failed', message: 'The network connection was lost.' } });
    answerNext('cardPayments.fetchStatus', 'Succeeded');
    await shop.answerNext({ operation: 'ConfirmOrder', noAnswer: true });
    await pay();
    await expectMessages([lost]);
    expect(visitsToBag()).toBe(1);
  });

  test('if the provider can’t prepare the payment, the customer can choose a method again', async () => {
    const { pay, orders, expectMessages, checkout, choose } = await start(way);
    failNext('cardPayments.createRedirectPaymentMethod');
    await pay();
    await expectMessages([failed]);
    expect(checkout()).toMatchObject({ selectedPaymentMethod: undefined, loadingStripe: false });
    await choose();
    await pay();
    expect(await orders()).toHaveLength(1);
  });
});

test('if Alipay is still processing a payment, the customer isn’t told that it was refused', async () => {
  const { pay, expectMessages } = await start(alipay);
  answerNext(alipay.paying, { status: 'Processing' });
  await pay();
  await expectMessages([lost]);
  const [request] = await shop.requests('ConfirmOrder');
  expect(request?.variables).toMatchObject({
    confirmOrderRequestParam: { baseParams: { isSuccess: false } },
  });
});

describe('Apple Pay’s sheet', () => {
  const openSheet = 'stripeApplePayManager.paymentRequest';
  const completed = () => record.of('stripeApplePayManager.confirmStripe').length;

  test('opens without waiting for the server', async () => {
    const { pay, orders, waitFor } = await start(applePay);
    let agree = (_answer: string) => {};
    answerNext(openSheet, new Promise<string>((resolve) => (agree = resolve)));
    const before = await asked('getCustomer');
    const paid = pay();
    await waitFor(() => expect(record.of(openSheet)).toHaveLength(1));
    expect(await asked('getCustomer')).toBe(before);
    agree(JSON.stringify({ paymentMethodId: 'pm_local' }));
    await paid;
    expect(await asked('getCustomer')).toBe(before + 1);
    expect(await orders()).toHaveLength(1);
  });

  test('shows the prices of the checkout', async () => {
    const { pay, checkout } = await start(applePay);
    const { subTotal, tax, total } = checkout().order?.prices ?? {};
    await pay();
    expect(record.of('stripeApplePayManager.buildPaymentSummaryItems')).toEqual([
      ['SUBTOTAL', subTotal, 'SHIPPING TOTAL', 0, 'TAXES', tax, total],
    ]);
    expect(record.of('stripeApplePayManager.buildPaymentRequest')).toEqual([
      [settings.stripeMerchantIdentifier, 'US', 'USD', ['visa', 'mastercard', 'amex']],
    ]);
    expect(completed()).toBe(1);
  });

  test.each([
    [{ code: 'cancelled_by_user' }, 'user_cancelled_applepay'],
    [new Error('No card'), 'cancel_applepay'],
  ])('pays nothing if it ends with %j, and can be opened again', async (failure, event) => {
    const { pay, orders, expectMessages } = await start(applePay);
    failNext(openSheet, failure);
    await pay();
    await expectMessages([]);
    expect(events()).toEqual(expect.arrayContaining(['checkout_place_order_clicked', event]));
    expect(await asked('PlaceOrderApplePay')).toBe(0);
    await pay();
    expect(await orders()).toHaveLength(1);
  });

  test('is completed after the order, unless it has already been closed', async () => {
    const { pay, orders, open, choose, waitFor, checkout } = await start(applePay);
    await shop.answerNext({ operation: 'PlaceOrderApplePay', held: 'answer' });
    let agree = (_answer: string) => {};
    answerNext(openSheet, new Promise<string>((resolve) => (agree = resolve)));
    const paid = pay();
    await waitFor(() => expect(record.of(openSheet)).toHaveLength(1));
    expect(checkout().loadingPlaceOrder).toBe(false);
    agree(JSON.stringify({ paymentNetwork: 'Visa', paymentMethodId: 'pm_local' }));
    await waitFor(async () => expect(await asked('PlaceOrderApplePay')).toBe(1));
    expect(checkout().loadingPlaceOrder).toBe(true);
    applePaySheet.emit('dismissed', undefined);
    await shop.release();
    await paid;
    expect(completed()).toBe(0);
    await waitFor(() => expect(checkout().loadingPlaceOrder).toBe(false));

    await open(coat);
    await choose();
    failNext('stripeApplePayManager.confirmStripe');
    await pay();
    expect(completed()).toBe(1);
    expect(events()).toContain('cancel_applepay');
    expect(await orders()).toHaveLength(2);
  });

  test.each([
    [undefined, 1],
    [{ type: 'authentication_error', message: 'Not sure' }, 1],
    [{ type: 'card_error', message: 'No' }, 0],
  ])(
    'if the bank’s authentication ends with the error %j, the number of orders is %d',
    async (error, made) => {
      const { pay, orders } = await start(applePay);
      const paymentMethodId = 'pm_local_authenticate';
      answerNext(openSheet, JSON.stringify({ paymentNetwork: 'Visa', paymentMethodId }));
      answerNext('cardPayments.authenticate', { error });
      await pay();
      expect(await asked('ConfirmOrder')).toBe(1);
      expect(await orders()).toHaveLength(made);
    },
  );
});
