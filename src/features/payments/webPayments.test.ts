import { createSessionToken } from '../../../local/commerce/sessionToken';
import { listSellableSkus } from '../../../local/data/sellableSkus';
import { openTestShop } from '../../../local/testShop';
import { toRecord } from '../../base/logs/unknownRecord';
import { i18n } from '../../i18n/localeSetup';
import type { WebViewRouteParams } from '../../navigation/routeParams';
import { record } from '../../platform/record';
import { startTestCheckout } from '../checkout/testCheckout';
import { alipayPageFlow } from './flows/alipayPage';
import { paypalFlow } from './flows/paypal';
import { EWebViewEventType, webViewEvents } from './webView/webViewEvents';

const people = {
  paypal: { customerId: 1004, email: 'vera@korvel.example', country: 'us' },
  alipay: { customerId: 1006, email: 'lian@korvel.example', country: 'cn' },
};
const [coat = ''] = listSellableSkus();

const shop = openTestShop();
let close = () => {};

afterEach(() => close());

/** Opens a checkout. The test itself acts as the payment page. */
async function start(method: keyof typeof people) {
  record.clear();
  const person = people[method];
  const token = createSessionToken(person.customerId, person.email, Date.now()).token;
  const checkout = await startTestCheckout({ token, ...person });
  close = checkout.close;
  const { waitFor, opened } = checkout;
  await checkout.open(coat);
  await waitFor(() => expect(checkout.checkout().loadingPaymentMethods).toBe(false));
  const { paymentMethods, setPaymentMethod } = checkout.checkout();
  setPaymentMethod(paymentMethods.find(({ name }) => name === method));

  const pages = () =>
    opened()
      .map((action) => toRecord(toRecord(action).payload))
      .filter(({ name }) => name === 'Web View')
      .map(({ params }) => params as WebViewRouteParams);
  return {
    ...checkout,
    pay: () =>
      method === 'paypal'
        ? checkout.checkout().placeOrder(paypalFlow)
        : checkout.checkout().placeOrder(alipayPageFlow),
    /** Waits until `count` pages have been opened, and returns the newest one. */
    page: async (count = 1) => {
      await waitFor(() => expect(pages()).toHaveLength(count));
      const page = pages().at(-1);
      if (!page) throw new Error('No page is open');
      return page;
    },
    held: () => shop.customer(person.email),
  };
}

const paypalReturn =
  'https://www.korvel.example/checkout/paywithpaypal?success=true&PayerID=PAYER9&token=T9';
const request = (openedWith: string, url = paypalReturn) =>
  webViewEvents.emit(EWebViewEventType.SHOULD_START_LOAD_WITH_REQUEST, { openedWith, url });

test('if PayPal sends the customer back twice, the order is placed once', async () => {
  const { pay, page, held } = await start('paypal');
  const attempt = pay();
  const { uri } = await page();
  // Another web page can't end the payment: the shop would decline it.
  request('https://www.korvel.example/help', paypalReturn.replace('true', 'false'));
  request(uri);
  request(uri);
  await attempt;
  expect(await held()).toMatchObject({ orders: [{ payment: { method: 'paypal' } }] });
  expect(await shop.requests('ConfirmOrder')).toHaveLength(1);
  expect(JSON.stringify(record.all())).not.toMatch(/PAYER9|EC-|success=/);
});

test('if a payment page closes without an answer, nothing is ordered, and the customer can pay again', async () => {
  const { pay, page, held, checkout, waitFor, closePages } = await start('paypal');
  const attempt = pay();
  const left = await page();
  closePages();
  await attempt;
  request(left.uri);
  await waitFor(() => expect(checkout().loadingPlaceOrder).toBe(false));
  expect((await held()).orders).toEqual([]);

  const next = pay();
  request((await page(2)).uri);
  await next;
  expect((await held()).orders).toHaveLength(1);
});

test('if the answer to the order is lost, the next press doesn’t start a second payment', async () => {
  const { pay, held, visitsToBag, expectMessages } = await start('paypal');
  await shop.answerNext({ operation: 'PlaceOrderPayPal', done: true, noAnswer: true });
  await pay();
  await expectMessages([i18n.t('error.postAuthGetOrderError')]);
  expect(visitsToBag()).toBe(1);
  await pay();
  expect((await held()).openPayments).toHaveLength(1);
  expect((await held()).orders).toEqual([]);
});

test('Alipay is confirmed once, and only with the answer of the payment processor', async () => {
  const { pay, page, held } = await start('alipay');
  const attempt = pay();
  const { uri, body } = await page();
  const form = new URLSearchParams(body);
  expect([...form.keys()]).toHaveLength(16);

  const home = `${form.get('responseSuccessURL')}&paymentStatus=AUTHORISED&mac2=M9&user_id=1`;
  const answer = Object.fromEntries(new URL(home).searchParams);
  // The shop would decline the order if the app believed another host.
  const forged = home.replace('korvel.example', 'korvel.example.evil.example');
  request(uri, forged.replace('AUTHORISED', 'REFUSED'));
  request(uri, home);
  request(uri, home);
  await attempt;
  expect((await held()).orders).toMatchObject([{ payment: { method: 'alipay' } }]);
  const [confirmation, ...others] = await shop.requests('ConfirmOrder');
  expect(others).toEqual([]);
  expect(confirmation?.variables).toMatchObject({
    confirmOrderRequestParam: {
      baseParams: { uuid: answer.uuid, isSuccess: true },
      alipayParams: {
        path: 'worldpayParams',
        worldpayParams: { paymentStatus: 'AUTHORISED', mac2: 'M9' },
      },
    },
  });
  expect(JSON.stringify(record.all())).not.toMatch(/M9|AUTHORISED/);
});

test('a payment that Alipay’s page has refused can be repeated, even if the confirmation is lost', async () => {
  const { pay, page, held, expectMessages, visitsToBag } = await start('alipay');
  await shop.answerNext({ operation: 'ConfirmOrder', status: 503 });
  const refused = pay();
  const first = await page();
  request(first.uri, new URLSearchParams(first.body).get('responseFailURL') ?? '');
  await refused;
  await expectMessages([i18n.t('error.internalError')]);
  expect(visitsToBag()).toBe(0);

  const paid = pay();
  const second = await page(2);
  request(second.uri, new URLSearchParams(second.body).get('responseSuccessURL') ?? '');
  await paid;
  expect((await held()).orders).toHaveLength(1);
});

test.each([
  { noAnswer: true },
  { status: 504 },
  {
    refusal: { message: 'Invalid value { payerId: "PAYER9" }', errorType: 'pleaseContactKorvel' },
  },
])('if a confirmation fails (%j), monitoring gets no payment data', async (failure) => {
  const { pay, page } = await start('paypal');
  await shop.answerNext({ operation: 'ConfirmOrder', times: 0, ...failure });
  const attempt = pay();
  request((await page()).uri);
  await attempt;
  expect(record.of('monitoring.stopResource')).not.toEqual([]);
  expect(JSON.stringify(record.all())).not.toMatch(/PAYER9|EC-/);
});
