/*
 * Runs logAppEvent against a fake platform and checks which calls reach the analytics service.
 * Sale data comes from the Apollo cache or the key-value store, which the tests fill beforehand.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';

import { GetCustomerDocument, GetSalesInfoDocument } from '../../data/commerce/generated';
import { commerceEndpoint } from '../../data/operationFactory';
import { failNext } from '../../platform/fake.web';
import { keyValueStore } from '../../platform/keyValueStore';
import { record } from '../../platform/record';
import { EventType } from './events';
import { logAppEvent } from './logAppEvent';

const sent = () => record.of('firebaseAnalytics.logEvent');
/**
 * The empty link delivers no response, so queries can only be answered from the cache. The cache
 * isn't reset between tests; what one test writes is still there in the next.
 */
const client = new ApolloClient({
  cache: new InMemoryCache(),
  link: ApolloLink.empty(),
  devtools: { enabled: false },
});
const HOUR = 3_600_000;
/**
 * Negative hours lie in the past, so inHours(-1) and inHours(1) enclose the present.
 */
const inHours = (hours: number) => new Date(Date.now() + hours * HOUR).toISOString();

beforeEach(async () => {
  record.clear();
  await keyValueStore.clear();
  commerceEndpoint.client = client;
});

// The tab event has parameters and is given up without a client; the bare event is sent before the
// client is looked at.
test('without a commerce client, only events without parameters are sent', async () => {
  commerceEndpoint.client = undefined;
  await logAppEvent(EventType.ProfileTabClicked, 'Home');
  await logAppEvent(EventType.SearchCleared);
  expect(sent()).toEqual([['search_cleared', undefined]]);
});

test('the sale flags are computed from cached responses', async () => {
  client.writeQuery({
    query: GetSalesInfoDocument,
    data: {
      getSalesInfo: {
        salesEnabled: true,
        startAt: inHours(-1),
        endAt: inHours(1),
        privateSaleStartAt: null,
        privateSaleEndAt: null,
      },
    },
  });
  await logAppEvent(EventType.OrderHistoryViewed);
  expect(sent()).toEqual([['order_history_viewed', { is_sale: 1, is_private_sale: 0 }]]);
});

// The stored flags are the reverse of what the sale cached by the previous test would give, which
// shows where they came from.
test('the sale flags are read from the store if the dates of sales come from feature flags', async () => {
  await keyValueStore.setItem(
    'analyticsSalesParams',
    JSON.stringify({ isDeprecateGetSaleInfoEnabled: true, is_sale: 0, is_private_sale: 1 }),
  );
  await logAppEvent(EventType.OrderHistoryViewed);
  expect(sent()).toEqual([['order_history_viewed', { is_sale: 0, is_private_sale: 1 }]]);
});

// The id is stored as the text '42' but the cached query is keyed by the number 42. Only
// is_private_sale is compared, as is_sale depends on the cached sale.
test('a customer with private-sale tags is in the private sale', async () => {
  await keyValueStore.setItem('customerId', '42');
  client.writeQuery({
    query: GetCustomerDocument,
    variables: { customerId: 42 },
    data: {
      getCustomer: { salesEligibilityTags: ['vip'], email: null, listAddress: null },
    },
  });
  await logAppEvent(EventType.OrderHistoryViewed);
  expect(sent()).toMatchObject([['order_history_viewed', { is_private_sale: 1 }]]);
});

const line = { item_brand: 7, item_category: 31, currency: 'CAD', value: 120 };

test("an event's own sale flags are sent without reading the store", async () => {
  failNext('keyValueStore.getItem');
  await logAppEvent(EventType.RemoveFromCartSwiped, { ...line, is_sale: 0, is_private_sale: 1 });
  expect(sent()).toEqual([
    ['remove_from_cart_swiped', { ...line, is_sale: 0, is_private_sale: 1 }],
  ]);
  // Uses up the failure armed above. logAppEvent should not have read the store, so the failure
  // would otherwise hit a later test.
  await keyValueStore.getItem('').catch(() => {});
});

/**
 * Only the count is absent; the zero total and the other values are there to show that it alone
 * stops the event.
 */
const cartViewed = () =>
  logAppEvent(EventType.ShoppingCartViewed, {
    count: null,
    total: 0,
    lineIds: '',
    prices: '',
    currency: 'CAD',
  });
const historyViewed = () => logAppEvent(EventType.OrderHistoryViewed);

test.each([
  ['a missing count', async () => {}, cartViewed],
  [
    'a broken stored record',
    () => keyValueStore.setItem('analyticsSalesParams', '{'),
    historyViewed,
  ],
  ['a store that fails', async () => failNext('keyValueStore.getItem'), historyViewed],
])('%s drops only that event', async (_title, arrange, report) => {
  // Any broken record set up here stays in the store during the next event. AddToCart still gets
  // through because it brings its own sale flags.
  await arrange();
  await expect(report()).resolves.toBeUndefined();
  await logAppEvent(EventType.AddToCart, {
    gender: 'men',
    brandId: 7,
    categoryId: 31,
    itemId: 'S1',
    name: 'Coat',
    sizeName: '',
    isSale: true,
    isPrivateSale: false,
    currency: 'CAD',
    price: 1,
  });
  expect(sent().map(([name]) => name)).toEqual(['add_to_cart']);
});

// The try block in logAppEvent covers sending as well as building, so the promise resolves here
// too.
test('an error of the analytics service is ignored', async () => {
  failNext('firebaseAnalytics.logEvent');
  await expect(logAppEvent(EventType.SearchCleared)).resolves.toBeUndefined();
});
