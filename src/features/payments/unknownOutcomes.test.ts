/*
 * Takes each way of paying through a checkout against the local shop and disturbs it: an answer
 * leaves the outcome open, the session ends, or the price changes. `start` opens the checkout for
 * one way and returns its steps. `prepare` fills a checkout up to the pay button and has to come
 * before the first `press`, which pays and returns from a payment page if one opens. The tests
 * then count requests and orders at the shop, so paying twice for one draft makes them fail.
 */
import { createSessionToken } from '../../../local/commerce/sessionToken';
import type { NextAnswer } from '../../../local/control/answers';
import { listSellableSkus } from '../../../local/data/sellableSkus';
import { openTestShop } from '../../../local/testShop';
import { toRecord } from '../../base/logs/unknownRecord';
import { settings } from '../../base/settings/settings';
import { i18n } from '../../i18n/localeSetup';
import type { WebViewRouteParams } from '../../navigation/routeParams';
import { answerNext } from '../../platform/fake.web';
import { record } from '../../platform/record';
import type { ScreenCheckout } from '../checkout/checkoutState';
import { startTestCheckout } from '../checkout/testCheckout';
import { paymentFlows, type PaymentFlowName } from './checkoutPaymentMethods';
import { EWebViewEventType, webViewEvents } from './webView/webViewEvents';

/**
 * Each customer's country goes with the ways below: `us` for most of them, `jp` for the card with
 * the provider, and `hk` and `cn` for the two kinds of Alipay.
 */
const vera = {
  customerId: 1004,
  email: 'vera@korvel.example',
  country: 'us',
  password: 'Vera-2026',
};
const haru = {
  customerId: 1003,
  email: 'haru@korvel.example',
  country: 'jp',
  password: 'Haru-2026',
};
const lian = {
  customerId: 1006,
  email: 'lian@korvel.example',
  country: 'cn',
  password: 'Lian-2026',
};
const kai = { customerId: 1007, email: 'kai@korvel.example', country: 'hk', password: 'Kai-2026' };

// Each order needs its own item, because an order takes its item out of stock.
const skus = listSellableSkus();

const shop = openTestShop();
let close = () => {};

// `start` assigns a new `close` for each checkout, so it is looked up when the hook runs. Passing
// `close` itself would keep the empty function.
afterEach(() => close());

const asksBank = { paymentMethodId: 'pm_local_authenticate' };

type Way = {
  customer: typeof vera;
  method: string;
  placing: string;
  /** An answer to `placing` without the data that the payment needs. */
  lacking: Record<string, unknown>;
  pay: (checkout: ScreenCheckout) => Promise<void>;
  /** Makes the next payment need the bank's authentication. */
  askBank?: () => void;
  /** The SDK call during which the customer pays; missing if they pay on a page inside the app. */
  elsewhere?: 'cardPayments.authenticate' | 'cardPayments.confirmRedirectPayment';
  /** Simulates the redirect from the payment page back to the app. */
  comeBack?: (page: WebViewRouteParams) => void;
  /** The shop creates the order at once, without waiting for a confirmation. */
  isPlacedAtOnce?: true;
};

/** The type requires an entry for each payment flow. */
const waysByFlow: Record<PaymentFlowName, Record<string, Way>> = {
  card: {
    'a card on the hosted page': {
      customer: vera,
      method: 'credit',
      placing: 'PlaceOrderCredit',
      lacking: { placeOrderCredit: { requiresActionResponse: { data: { action: 'other' } } } },
      pay: ({ placeOrder }) => placeOrder(paymentFlows.card()),
      elsewhere: 'cardPayments.authenticate',
      isPlacedAtOnce: true,
    },
    'a card with the provider': {
      customer: haru,
      method: 'credit',
      placing: 'PlaceOrderCredit',
      lacking: { placeOrderCredit: { requiresActionResponse: { data: { action: 'other' } } } },
      pay: ({ placeOrder }) => placeOrder(paymentFlows.card()),
      elsewhere: 'cardPayments.authenticate',
      // This `answerNext` sets the next result of a faked SDK call; `shop.answerNext` does the
      // same for a request to the shop.
      askBank: () => answerNext('cardPayments.createCardPaymentMethod', asksBank),
      isPlacedAtOnce: true,
    },
  },
  applePay: {
    'Apple Pay': {
      customer: vera,
      method: 'applePay',
      placing: 'PlaceOrderApplePay',
      lacking: { placeOrderApplePay: { successResponse: { status: 'requires_action' } } },
      pay: ({ placeOrder }) => placeOrder(paymentFlows.applePay()),
      elsewhere: 'cardPayments.authenticate',
      // This call delivers its payment method as JSON text, hence the conversion.
      askBank: () => answerNext('stripeApplePayManager.paymentRequest', JSON.stringify(asksBank)),
      isPlacedAtOnce: true,
    },
  },
  klarna: {
    Klarna: {
      customer: vera,
      method: 'klarna',
      placing: 'PlaceOrderKlarna',
      lacking: { placeOrderKlarna: { requiresPostResponse: { data: { orderUuid: null } } } },
      pay: ({ placeOrder }) => placeOrder(paymentFlows.klarna()),
      elsewhere: 'cardPayments.confirmRedirectPayment',
    },
  },
  alipayProvider: {
    'Alipay with the provider': {
      customer: kai,
      method: 'alipay',
      placing: 'PlaceOrderAlipay',
      lacking: { placeOrderAlipay: { redirectResponse: { data: { action: 'other' } } } },
      pay: ({ placeOrder }) => placeOrder(paymentFlows.alipayProvider()),
      elsewhere: 'cardPayments.confirmRedirectPayment',
    },
  },
  alipayPage: {
    'Alipay on its page': {
      customer: lian,
      method: 'alipay',
      placing: 'PlaceOrderAlipay',
      lacking: { placeOrderAlipay: { redirectResponse: { data: { action: 'other' } } } },
      pay: ({ placeOrder }) => placeOrder(paymentFlows.alipayPage()),
      // The return address is taken from the form data with which the app opened the page, so a
      // wrong address sent by the app would show up here.
      comeBack({ uri, body }) {
        const url = new URLSearchParams(body).get('responseSuccessURL') ?? '';
        // Acts as the web view about to load the return address; `openedWith` tells which page it
        // comes from.
        webViewEvents.emit(EWebViewEventType.SHOULD_START_LOAD_WITH_REQUEST, {
          openedWith: uri,
          url,
        });
      },
    },
  },
  paypal: {
    PayPal: {
      customer: vera,
      method: 'paypal',
      placing: 'PlaceOrderPayPal',
      lacking: { placeOrderPayPal: { redirectResponse: { redirectUrl: null } } },
      pay: ({ placeOrder }) => placeOrder(paymentFlows.paypal()),
      comeBack({ uri }) {
        const url = `${settings.websiteUrl}/checkout/paywithpaypal?success=true&PayerID=P1`;
        webViewEvents.emit(EWebViewEventType.SHOULD_START_LOAD_WITH_REQUEST, {
          openedWith: uri,
          url,
        });
      },
    },
  },
};
/**
 * The flow names are dropped here, so the names of the ways must be unique: a repeated one would
 * replace the earlier way and its tests.
 */
const ways: Record<string, Way> = Object.fromEntries(
  Object.values(waysByFlow).flatMap((rows) => Object.entries(rows)),
);

/** Answers that don't tell whether the shop has carried out the request. */
const silences: Omit<NextAnswer, 'operation' | 'done'>[] = [
  { noAnswer: true },
  { refusal: { message: 'Timed out', errorType: 'Lambda:Unhandled' } },
  { refusal: { message: 'Internal error' } },
  { refusal: { message: 'No gateway', errorType: 'UnexpectedGatewayFailure' } },
  { data: {} },
  { status: 504 },
];

const lost = i18n.t('error.postAuthGetOrderError');

type Start = { isEnhanced?: boolean; hasPassword?: boolean };

async function start(
  { customer, method, pay, comeBack, askBank }: Way,
  { isEnhanced = true, hasPassword = true }: Start,
) {
  const { customerId, email, password } = customer;
  // Without a password the app can't log in again by itself, so an ended session logs the customer
  // out.
  const started = await startTestCheckout({
    ...customer,
    token: createSessionToken(customerId, email, Date.now()).token,
    password: hasPassword ? password : undefined,
    flags: { isMobileCheckoutEnhancedErrorsEnabled: isEnhanced },
  });
  const { checkout, waitFor, opened, openPages, closePages } = started;
  const closing = webViewEvents.addListener(EWebViewEventType.CLOSE, closePages);
  // `webViewEvents` outlives a test, so the listener has to go, or it would still react to pages
  // of the next checkout.
  close = () => {
    closing.remove();
    started.close();
  };
  // Pages stay in this list after they close, so `press` uses `pagesSeen` to tell new ones from
  // old ones.
  const pages = () =>
    opened()
      .map((action) => toRecord(toRecord(action).payload))
      .filter(({ name }) => name === 'Web View')
      .map(({ params }) => params as WebViewRouteParams);
  let pagesSeen = 0;

  return {
    ...started,
    held: () => shop.customer(email),
    /** Opens a checkout in which only the pay button is left to press. */
    async prepare(sku: string, isBankAsked: boolean) {
      await started.open(sku);
      // The method can't be found or set before the list has loaded.
      await waitFor(() => expect(checkout().loadingPaymentMethods).toBe(false));
      if (isBankAsked) askBank?.();
      if (method === 'credit') {
        // The card on the hosted page has no `askBank`, so there this number alone makes the bank
        // ask for authentication.
        await started.enterCard(isBankAsked ? '4000000000003220' : undefined);
      } else {
        const offered = checkout().paymentMethods.find(({ name }) => name === method);
        if (!offered) throw new Error(`The local shop offers ${email} no "${method}"`);
        checkout().setPaymentMethod(offered);
      }
    },
    /** Presses the pay button, and pays on the payment page if one opens. */
    async press(onPage = async () => {}) {
      let isSettled = false;
      // The payment isn't awaited yet: with a payment page it can finish only after `comeBack` has
      // run below.
      const paid = pay(checkout()).finally(() => (isSettled = true));
      if (comeBack) {
        // A press that is turned down opens no page. With one page seen and still one in the list,
        // `isSettled` is what ends the wait.
        await waitFor(() => expect(isSettled || pages().length > pagesSeen).toBe(true));
        const newPages = pages().slice(pagesSeen);
        pagesSeen = pages().length;
        // `onPage` runs while the page is open and before the redirect, which is when a test can
        // end the session.
        if (newPages.length > 0) await onPage();
        newPages.forEach(comeBack);
      }
      await paid;
      expect(openPages()).toEqual([]);
    },
  };
}

// The flag alternates, so both steps meet both settings without doubling the tests: the first way
// is placed with enhanced errors and confirmed without, the second the other way round.
test.each(
  Object.entries(ways).flatMap(([name, way], at) =>
    (['placing', 'confirming'] as const).map((step, row) => ({
      ...{ name, way, step, isEnhanced: (at + row) % 2 === 0 },
    })),
  ),
)(
  '$name: after an unknown outcome, nothing is sent again ($step, enhanced errors: $isEnhanced)',
  async ({ way, step, isEnhanced }) => {
    const { prepare, press, held, visitsToBag, expectMessages } = await start(way, { isEnhanced });
    const operation = step === 'placing' ? way.placing : 'ConfirmOrder';
    // The request has arrived twice: the second one is refused, and only its answer reaches the app.
    const errorType = step === 'placing' ? 'DraftOrderNotFound' : 'PendingOrderNotFound';
    const repeated = { refusal: { message: 'Gone', errorType } };
    // Six silences are tried at both steps. Placing adds the answer that lacks data, and
    // `repeated` is left out where placing doesn't create the order yet. A card thus has 8 rounds
    // for placing and 7 for confirming.
    const answers = [
      ...silences,
      ...(step === 'placing' ? [{ data: way.lacking }] : []),
      ...(step === 'confirming' || way.isPlacedAtOnce ? [repeated] : []),
    ];
    for (const [round, answer] of answers.entries()) {
      // Confirming is reached by having the bank ask, since some ways place the order at once
      // otherwise.
      await prepare(skus[round] ?? '', step === 'confirming');
      // With `done`, the shop carries out the request and just the answer is spoilt, so a second
      // request could charge or order again.
      await shop.answerNext({ operation, done: true, ...answer });
      await press();
      await press();
      await press();
      // The count runs over all rounds: after the third round there have been nine presses but
      // three requests.
      expect(await shop.requests(operation)).toHaveLength(round + 1);
      await expectMessages([lost]);
      // Each round must send the customer back to the bag at least once.
      expect(visitsToBag()).toBeGreaterThan(round);
      // An order exists for each round so far, except where placing was interrupted and the shop
      // still waits for a confirmation; then there is none.
      const made = step === 'confirming' || way.isPlacedAtOnce ? round + 1 : 0;
      expect((await held()).orders).toHaveLength(made);
    }
  },
);

/** Ends the session while the customer pays: at the bank, at the provider or on a payment page. */
async function payWithoutSession(
  { elsewhere }: Way,
  { press, waitFor }: Awaited<ReturnType<typeof start>>,
) {
  // With a payment page, the session ends while that page is open.
  if (!elsewhere) return press(async () => void (await shop.endSessions()));
  // Earlier presses may have made the same SDK call, and the wait below must count just the new
  // one.
  record.clear();
  let comeBack = (_: object) => {};
  // The call gets a promise that stays pending until `comeBack`, which holds the payment open
  // while the session ends. It must be set before the press.
  answerNext(elsewhere, new Promise((resolve) => (comeBack = resolve)));
  const paid = press();
  await waitFor(() => expect(record.of(elsewhere)).toHaveLength(1));
  await shop.endSessions();
  comeBack({ status: 'Succeeded' });
  return paid;
}

test.each(Object.entries(ways))(
  '%s: a session that ends before the press or while the customer pays is renewed',
  async (_, way) => {
    const checkout = await start(way, {});
    const { prepare, press, held, expectMessages } = checkout;
    await prepare(skus[0] ?? '', false);
    // First half: the session is already over when the button is pressed, and the stored password
    // lets the app renew it.
    await shop.endSessions();
    await press();
    expect((await held()).orders).toHaveLength(1);

    // Second half: a new item, with the bank asking, so that there is a moment during the payment
    // in which the session can end.
    await prepare(skus[1] ?? '', true);
    await payWithoutSession(way, checkout);
    await expectMessages([]);
    expect((await held()).orders).toHaveLength(2);
    // No payment may be left over without its order.
    expect((await held()).openPayments).toEqual([]);
  },
);

test.each(Object.entries(ways))(
  '%s: a customer who is logged out after paying can’t pay for the same order again',
  async (_, way) => {
    const checkout = await start(way, { hasPassword: false });
    await checkout.prepare(skus[0] ?? '', true);
    await payWithoutSession(way, checkout);
    // The customer learns both that the session is over and that the outcome of the payment is
    // unknown.
    await checkout.expectMessages([i18n.t('error.sessionExpired'), lost]);
    await checkout.press();
    // The second press adds no request: the placing and the one confirmation both belong to the
    // first.
    expect(await shop.requests(way.placing)).toHaveLength(1);
    expect(await shop.requests('ConfirmOrder')).toHaveLength(1);
  },
);

test.each(Object.entries(ways))(
  '%s: if the price changes after a first press, the order leaves only once the customer has seen it',
  async (_, way) => {
    const { prepare, press, held, checkout, waitFor, expectMessages } = await start(way, {});
    // The order starts with an automatic discount; taking it away after the first press is what
    // raises the price.
    await shop.set({ automaticCode: 'ATELIER20' });
    await prepare(skus[0] ?? '', false);
    // The payment may still go through, so the next press is for the same draft.
    const refusal = { message: 'No', errorType: 'UnexpectedPaymentFailure' };
    await shop.answerNext({ operation: way.placing, refusal });
    await press();
    const shown = checkout().order?.prices.total;
    await shop.set({ automaticCode: null });
    // This press must stop at the message about the new price, so the shop still counts one
    // placing request.
    await press();
    await expectMessages([i18n.t('checkout.dutyTaxChangeMessage')]);
    expect(await shop.requests(way.placing)).toHaveLength(1);
    expect(checkout().order?.prices.total).toBeGreaterThan(shown ?? 0);

    // The next press can go through only after the checkout has noted the new price as seen;
    // pressing earlier would be held back again.
    await waitFor(() => expect(checkout().unseenPrice).toBeUndefined());
    await press();
    expect((await held()).orders).toHaveLength(1);
  },
);
