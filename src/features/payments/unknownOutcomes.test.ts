import { renderHook } from '@testing-library/react-native/pure';

import { createSessionToken } from '../../../local/commerce/sessionToken';
import type { NextAnswer } from '../../../local/control/answers';
import { listSellableSkus } from '../../../local/data/sellableSkus';
import { openTestShop } from '../../../local/testShop';
import { settings } from '../../config/settings';
import { i18n } from '../../i18n/localeSetup';
import type { WebViewRouteParams } from '../../navigation/routeParams';
import { answerNext, forgetNextAnswers } from '../../platform/standIn.web';
import { toFields } from '../../telemetry/fields';
import type { CheckoutState } from '../checkout/checkoutState';
import { startTestCheckout } from '../checkout/testCheckout';
import { alipayPageRoad } from './roads/alipayPage';
import { alipayProviderRoad } from './roads/alipayProvider';
import { createApplePayRoad } from './roads/applePay';
import { cardRoad } from './roads/card';
import { klarnaRoad } from './roads/klarna';
import { paypalRoad } from './roads/paypal';
import { usePaymentReturns } from './usePaymentReturns';
import { EWebViewEventType, webViewEvents } from './webView/webViewEvents';

const vera = { customerId: 1004, email: 'vera@korvel.example', country: 'us' };
const haru = { customerId: 1003, email: 'haru@korvel.example', country: 'jp' };
const lian = { customerId: 1006, email: 'lian@korvel.example', country: 'cn' };
const kai = { customerId: 1007, email: 'kai@korvel.example', country: 'hk' };

// Each order takes its piece out of the stock.
const skus = listSellableSkus();

let shop: Awaited<ReturnType<typeof openTestShop>>;
let close = () => {};

beforeAll(async () => {
  shop = await openTestShop();
  settings.appSyncApiUrl = shop.commerceUrl;
});
beforeEach(() => shop.reset());
afterEach(() => {
  close();
  forgetNextAnswers();
});
afterAll(() => shop.close());

const asksBank = { paymentMethodId: 'pm_local_authenticate' };

type Way = {
  customer: typeof vera;
  method: string;
  placing: string;
  pay: (checkout: CheckoutState) => Promise<void>;
  /** Makes the bank ask for more, where the shop would be content. */
  askBank?: () => void;
  /** Brings the customer back from a page that was opened with this address and body. */
  comeBack?: (page: WebViewRouteParams) => void;
  /** The shop makes the order before anybody confirms it. */
  isPlacedAtOnce?: true;
};

const ways: Record<string, Way> = {
  'a card on the hosted page': {
    customer: vera,
    method: 'credit',
    placing: 'PlaceOrderCredit',
    pay: ({ placeOrder }) => placeOrder(cardRoad),
    isPlacedAtOnce: true,
  },
  'a card with the provider': {
    customer: haru,
    method: 'credit',
    placing: 'PlaceOrderCredit',
    pay: ({ placeOrder }) => placeOrder(cardRoad),
    askBank: () => answerNext('cardPayments.createCardPaymentMethod', asksBank),
    isPlacedAtOnce: true,
  },
  'Apple Pay': {
    customer: vera,
    method: 'applePay',
    placing: 'PlaceOrderApplePay',
    pay: ({ placeOrder }) => placeOrder(createApplePayRoad()),
    askBank: () => answerNext('stripeApplePayManager.paymentRequest', JSON.stringify(asksBank)),
    isPlacedAtOnce: true,
  },
  Klarna: {
    customer: vera,
    method: 'klarna',
    placing: 'PlaceOrderKlarna',
    pay: ({ placeOrder }) => placeOrder(klarnaRoad),
  },
  'Alipay with the provider': {
    customer: kai,
    method: 'alipay',
    placing: 'PlaceOrderAlipay',
    pay: ({ placeOrder }) => placeOrder(alipayProviderRoad),
  },
  'Alipay on its page': {
    customer: lian,
    method: 'alipay',
    placing: 'PlaceOrderAlipay',
    pay: ({ placeOrder }) => placeOrder(alipayPageRoad),
    comeBack({ uri, body }) {
      const url = new URL(new URLSearchParams(body).get('responseSuccessURL') ?? '');
      const data = JSON.stringify(Object.fromEntries(url.searchParams));
      webViewEvents.emit(EWebViewEventType.MESSAGE, { openedWith: uri, data, isReturn: true });
    },
  },
  PayPal: {
    customer: vera,
    method: 'paypal',
    placing: 'PlaceOrderPayPal',
    pay: ({ placeOrder }) => placeOrder(paypalRoad),
    comeBack({ uri }) {
      const url = `${settings.websiteUrl}/checkout/paywithpaypal?success=true&PayerID=P1`;
      webViewEvents.emit(EWebViewEventType.SHOULD_START_LOAD_WITH_REQUEST, {
        openedWith: uri,
        url,
      });
    },
  },
};

/** The shop does what it is asked, and says nothing that could be believed. */
const silences: Omit<NextAnswer, 'operation' | 'done'>[] = [
  { noAnswer: true },
  { refusal: { message: 'Timed out', errorType: 'Lambda:Unhandled' } },
  { refusal: { message: 'Internal error' } },
  { refusal: { message: 'No gateway', errorType: 'UnexpectedGatewayFailure' } },
  { data: {} },
  { status: 504 },
];

const steps = ['placing', 'confirming'] as const;

test.each(
  Object.keys(ways).flatMap((name, at) =>
    steps.map((step, row) => [name, step, (at + row) % 2 === 0] as const),
  ),
)(
  '%s: what nobody has judged (%s, enhanced errors: %p) is never sent again',
  async (name, step, isMobileCheckoutEnhancedErrorsEnabled) => {
    const way = ways[name];
    if (!way) throw new Error(`There is no ${name}`);
    const { customer, placing, askBank, comeBack } = way;
    const { customerId, email } = customer;
    const { checkout, open, opened, enterCard, expectMessages, visitsToBag, waitFor, ...started } =
      await startTestCheckout({
        ...customer,
        token: createSessionToken(customerId, email, Date.now()).token,
        flags: { isMobileCheckoutEnhancedErrorsEnabled },
      });
    const returns = renderHook(usePaymentReturns);
    close = () => {
      returns.unmount();
      started.close();
    };
    const operation = step === 'placing' ? placing : 'ConfirmOrder';
    const asked = async () => (await shop.requests(operation)).length;

    const pages = () =>
      opened()
        .map((action) => toFields(toFields(action).payload))
        .filter((payload) => payload.name === 'Web View')
        .map(({ params }) => params as WebViewRouteParams);
    let pagesSeen = 0;
    const press = async () => {
      let isSettled = false;
      const paid = way.pay(checkout()).finally(() => (isSettled = true));
      if (comeBack) {
        await waitFor(() => expect(isSettled || pages().length > pagesSeen).toBe(true));
        pages().slice(pagesSeen).forEach(comeBack);
        pagesSeen = pages().length;
      }
      await paid;
    };

    for (const [round, silence] of silences.entries()) {
      await open(skus[round] ?? '');
      await waitFor(() => expect(checkout().loadingPaymentMethods).toBe(false));
      if (step === 'confirming') askBank?.();
      if (way.method === 'credit') {
        await enterCard(step === 'confirming' ? '4000000000003220' : undefined);
      } else {
        checkout().setPaymentMethod(
          checkout().paymentMethods.find((offered) => offered.name === way.method),
        );
      }
      await shop.answerNext({ operation, done: true, ...silence });
      await press();
      await press();
      await press();
      expect(await asked()).toBe(round + 1);
      const lost = Array.from({ length: round + 1 }, () => i18n.t('error.postAuthGetOrderError'));
      await expectMessages(lost);
      expect(visitsToBag()).toBeGreaterThan(round);
      const made = step === 'confirming' || way.isPlacedAtOnce ? round + 1 : 0;
      expect((await shop.customer(email)).orders).toHaveLength(made);
    }
  },
);
