import { createSessionToken } from '../../../local/commerce/sessionToken';
import { createShop } from '../../../local/data/createShop';
import { openTestShop } from '../../../local/testShop';
import { settings } from '../../config/settings';
import { startTestCheckout } from './testCheckout';

const vera = { customerId: 1004, email: 'vera@korvel.example' };

/** Sizes of different products that the shop can sell anywhere, several times. */
const skus = createShop()
  .products.filter(({ isDisplayed, excludedCountries }) => isDisplayed && !excludedCountries.length)
  .flatMap(({ variants }) => variants.filter(({ stock }) => stock > 3).slice(0, 1))
  .map(({ sku }) => sku);
const [coat = '', shoes = ''] = skus;

let shop: Awaited<ReturnType<typeof openTestShop>>;
let close = () => {};

beforeAll(async () => {
  shop = await openTestShop();
  settings.appSyncApiUrl = shop.commerceUrl;
});
beforeEach(() => shop.reset());
afterEach(() => close());
afterAll(() => shop.close());

async function start(flags?: Record<string, unknown>) {
  const { token } = createSessionToken(vera.customerId, vera.email, Date.now());
  const checkout = await startTestCheckout({ token, ...vera, flags });
  close = checkout.close;
  return checkout;
}
const orders = async () => (await shop.customer(vera.email)).orders;

test('two presses make one order', async () => {
  const { open, enterCard, pay, checkout, opened, messages } = await start();
  await open(coat, shoes);
  enterCard();
  await Promise.all([pay(), pay()]);
  expect(messages()).toEqual([]);
  expect(await orders()).toMatchObject([
    { skus: [coat, shoes], shippingAddress: { countryCode: 'US' }, payment: { method: 'credit' } },
  ]);
  expect(opened()).toHaveLength(1);
  expect(checkout().values).toMatchObject({ skus: undefined, token: undefined });
});
