import { createSessionToken } from '../../../local/commerce/sessionToken';
import { listSellableSkus } from '../../../local/data/sellableSkus';
import { openTestShop } from '../../../local/testShop';
import { toRecord } from '../../base/logs/unknownRecord';
import type { WebViewRouteParams } from '../../navigation/routeParams';
import { startTestCheckout } from '../checkout/testCheckout';
import { alipayPageFlow } from './flows/alipayPage';
import { alipayProviderFlow } from './flows/alipayProvider';
import { createApplePayFlow } from './flows/applePay';
import { klarnaFlow } from './flows/klarna';
import { paypalFlow } from './flows/paypal';
import type { PaymentFlow } from './paymentFlow';
import { EWebViewEventType, webViewEvents } from './webView/webViewEvents';

const people = {
  vera: { customerId: 1004, email: 'vera@korvel.example', country: 'us' },
  lian: { customerId: 1006, email: 'lian@korvel.example', country: 'cn' },
  kai: { customerId: 1007, email: 'kai@korvel.example', country: 'hk' },
};
const [coat = '', shoes = ''] = listSellableSkus();

const shop = openTestShop();
let close = () => {};

afterEach(() => close());

type Started = Awaited<ReturnType<typeof startTestCheckout>>;

const payBy =
  <Answer>(name: string, flow: () => PaymentFlow<Answer>, payThere?: (page: Page) => void) =>
  async ({ checkout, opened, waitFor }: Started) => {
    const { paymentMethods, setPaymentMethod, placeOrder } = checkout();
    setPaymentMethod(paymentMethods.find((method) => method.name === name));
    const pages = () =>
      opened()
        .map((action) => toRecord(toRecord(action).payload))
        .filter((place) => place.name === 'Web View')
        .map(({ params }) => params as Page);
    const before = pages().length;
    const paid = placeOrder(flow());
    if (payThere) {
      await waitFor(() => expect(pages()).toHaveLength(before + 1));
      pages().slice(before).forEach(payThere);
    }
    await paid;
  };
type Page = WebViewRouteParams;

const byTypedCard = async ({ enterCard, pay }: Started) => {
  await enterCard();
  await pay();
};
const bySavedCard = async ({ checkout, pay, waitFor }: Started) => {
  await waitFor(() => expect(checkout().savedCards).toBeDefined());
  checkout().setHPCISavedCreditCardPayment(checkout().savedCards?.[0]?.id ?? '');
  checkout().setHPCISavedCreditCardCVV('321');
  await pay();
};

const comeBackTo = (url: string, { uri: openedWith }: Page) =>
  webViewEvents.emit(EWebViewEventType.SHOULD_START_LOAD_WITH_REQUEST, { openedWith, url });
const comeBackFromPayPal = (page: Page) =>
  comeBackTo(
    'https://www.korvel.example/checkout/paywithpaypal?success=true&PayerID=P9&token=T9',
    page,
  );
const comeBackFromAlipay = (page: Page) => {
  const home = new URLSearchParams(page.body).get('responseSuccessURL');
  comeBackTo(`${home}&paymentStatus=OK`, page);
};

test.each<[string, keyof typeof people, (started: Started) => Promise<void>]>([
  ['a typed card', 'vera', byTypedCard],
  ['a card typed into the provider’s field', 'kai', byTypedCard],
  ['a saved card', 'vera', bySavedCard],
  ['PayPal', 'vera', payBy('paypal', () => paypalFlow, comeBackFromPayPal)],
  ['Apple Pay', 'vera', payBy('applePay', createApplePayFlow)],
  ['Klarna', 'vera', payBy('klarna', () => klarnaFlow)],
  ['Alipay at the provider', 'kai', payBy('alipay', () => alipayProviderFlow)],
  ['Alipay on its page', 'lian', payBy('alipay', () => alipayPageFlow, comeBackFromAlipay)],
])('two orders in a row by %s both go to the customer’s address', async (_, name, payFor) => {
  const person = people[name];
  const { token } = createSessionToken(person.customerId, person.email, Date.now());
  const flags = { isSavedPaymentsEnabled: true, isMobileSavedPaymentsEnabled: true };
  const started = await startTestCheckout({ token, ...person, flags });
  close = started.close;
  const { checkout, waitFor, open } = started;

  for (const sku of [coat, shoes]) {
    const leave = await open(sku);
    await waitFor(() =>
      expect(checkout()).toMatchObject({ paymentMethodLoaded: true, loadingPaymentMethods: false }),
    );
    await payFor(started);
    leave();
    await waitFor(() => expect(checkout().values.skus).toBeUndefined());
  }
  const { orders, addresses } = await shop.customer(person.email);
  const home = addresses.find(({ defaultShipping }) => defaultShipping);
  const shippingAddress = { id: home?.id, address: home?.address1 };
  expect(orders).toMatchObject([
    { skus: [shoes], shippingAddress, billingAddress: shippingAddress },
    { skus: [coat], shippingAddress, billingAddress: shippingAddress },
  ]);
});
