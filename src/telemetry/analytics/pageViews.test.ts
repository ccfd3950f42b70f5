/*
 * Feeds made-up responses to the trackers in pageViewEventTracker and checks the page views they
 * report. It covers incomplete data, malformed responses, a failing store and a stalled analytics
 * service, and finally the parsing of amounts.
 */
import { answerNext, failNext } from '../../platform/fake.web';
import { keyValueStore } from '../../platform/keyValueStore';
import { record } from '../../platform/record';
import { amountFromText } from './amountFromText';
import { pageViewEventTracker } from './pageViews';

/**
 * Returns all analytics calls since the record was last cleared, not just those of this operation.
 * An operation without a tracker is skipped by the optional call.
 */
const answer = async (operation: string, variables: object, data: unknown, errors?: unknown) => {
  await pageViewEventTracker[operation]?.({}, { variables }, { data, errors });
  return record.of('firebaseAnalytics.logEvent');
};

const flags = { is_sale: 0, is_private_sale: 0, entrance: 0, exit: 0 };
/**
 * The expected item_id 'S1,S2' comes from the skus, not from the numeric ids, and item_brands
 * '7,9' from the brand ids.
 */
const items = [
  { id: 1, sku: 'S1', brandId: 7 },
  { id: 2, sku: 'S2', brandId: 9 },
];

beforeEach(async () => {
  record.clear();
  await keyValueStore.clear();
});

// The absent price becomes value 0 with an empty currency, and the numeric brand id 7 becomes '7'.
// toEqual treats an undefined item_category like a missing key.
test('reports a product without a price, together with an error', async () => {
  const product = { gender: 'men', productCode: 'K1', brand: { id: 7 }, name: { en: 'Coat' } };
  expect(await answer('getProduct', { id: '5' }, { product }, [{ message: 'No stock' }])).toEqual([
    [
      'pdp_viewed',
      {
        ...flags,
        gender: 'men',
        item_id: 'K1',
        item_category: undefined,
        item_brand: '7',
        item_name: 'Coat',
        listed_widgets: null,
        currency: '',
        value: 0,
        error_message: 'No stock',
      },
    ],
  ]);
});

test.each([
  ['GetOrder', 'getOrder'],
  ['getOrderDetails', 'getOrderDetails'],
])('reports an order without a total (%s)', async (operation, field) => {
  // Has neither a total nor a shipping cost, hence the expected order_value '0' and shipping 0.
  const order = {
    status: 'SHIPPED',
    items,
    payment: { currency: 'CAD', network: 'visa', taxes: { taxes: { amountValue: 3 } } },
    shippingAddress: { countryCode: 'CA' },
  };
  expect(await answer(operation, { orderId: 77 }, { [field]: order })).toEqual([
    [
      'order_viewed',
      {
        ...flags,
        order_id: '77',
        order_status: 'SHIPPED',
        order_value: '0',
        order_size: 2,
        currency: 'CAD',
        payment_method: 'visa',
        shipping: 0,
        shipping_country: 'CA',
        tax: 3,
        item_id: 'S1,S2',
        item_brands: '7,9',
      },
    ],
  ]);
});

test('reports a return with two blocks, if only the second one contains the payment', async () => {
  // Two tax lines make sure that the one labelled taxes is picked: 2.5 is expected, not 9 or the
  // sum of 11.5.
  const payment = {
    totalFormatted: '$1,234.56',
    methodName: 'Klarna',
    tax: [
      { label: 'gst', amountFormatted: '$9.00' },
      { label: 'taxes', amountFormatted: '$2.50' },
    ],
  };
  // One item in each block: order_size 2 requires counting across blocks, and the payment must be
  // found although the first block has none.
  const getReturn = {
    status: 'OPEN',
    details: [{ items: items.slice(0, 1) }, { items: items.slice(1), payment }],
  };
  expect(await answer('GetReturn', { returnAuthorization: 'R9' }, { getReturn })).toEqual([
    [
      'order_viewed',
      {
        ...flags,
        order_id: 'R9',
        order_status: 'OPEN',
        order_value: '1234.56',
        order_size: 2,
        currency: null,
        payment_method: 'Klarna',
        tax: 2.5,
        item_id: 'S1,S2',
        item_brands: '7,9',
      },
    ],
  ]);
});

test('a logout is reported even if its response is empty', async () => {
  expect(await answer('logout', {}, null)).toEqual([['logout', undefined]]);
});

test.each([
  ['getProduct', { product: {} }],
  ['logout', null],
])('a slow analytics service does not delay the response to %s', async (operation, data) => {
  // This promise never settles, so a tracker that waited for it would make the test time out.
  answerNext('firebaseAnalytics.logEvent', new Promise(() => {}));
  expect(await answer(operation, {}, data)).toHaveLength(1);
});

test.each(['getProduct', 'getOrderDetails', 'GetOrder', 'GetReturn'])(
  'an unexpected response to %s or a broken store causes no error',
  async (operation) => {
    // Gives each operation a value of the wrong shape, such as a number in place of a product.
    // Events may still be recorded for it, so the record is cleared before the store is made to
    // fail.
    const strange = { product: 5, getOrder: 'x', getOrderDetails: { items: 3 }, getReturn: [1] };
    expect(await answer(operation, {}, undefined)).toEqual([]);
    await expect(answer(operation, {}, strange)).resolves.toBeDefined();
    record.clear();
    failNext('keyValueStore.getItem');
    expect(await answer(operation, {}, strange)).toEqual([]);
  },
);

// A comma before two final digits is a decimal sign, as in '1 234,56 $', but before three digits
// it separates thousands, as in '¥12,345'. toBe compares with Object.is, so NaN matches NaN.
test.each([
  ['$1,234.56', 1234.56],
  ['1 234,56 $', 1234.56],
  ['1.234,56 €', 1234.56],
  ['¥12,345', 12345],
  ['$12.50', 12.5],
  ['-5', -5],
  ['free', NaN],
  [undefined, NaN],
])('the amount of %s', (text, amount) => {
  expect(amountFromText(text)).toBe(amount);
});
