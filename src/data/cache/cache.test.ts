/*
 * Checks the cache's type policies by writing query results as a server's answers would arrive and
 * reading them back, without a network. Merge functions see what was written before, so the order
 * of the writes is part of each test. Every test starts with an empty cache for `appSync`, and
 * those about catalogue listings replace it with one for `halcyra`.
 */
import { gql, type DocumentNode, type InMemoryCache } from '@apollo/client';

import { createCache } from '../clients/createClient';
import { deleteFromApolloCache } from './deleteFromApolloCache';
import { updateApolloQueryCache } from './updateApolloQueryCache';

let cache: InMemoryCache;
beforeEach(() => {
  cache = createCache('appSync');
});

/**
 * Writing through `writeQuery` makes the cache apply its key fields and merge functions, which
 * these tests are about.
 */
const answer = (query: DocumentNode, variables: Record<string, unknown>, data: object) =>
  cache.writeQuery<object, Record<string, unknown>>({ query, variables, data });
/**
 * `readQuery` returns null if a requested field is missing, so a result that isn't null is
 * complete.
 */
const read = (query: DocumentNode, variables: Record<string, unknown> = {}) =>
  cache.readQuery<object, Record<string, unknown>>({ query, variables });

test('pages of one listing are merged, but not those of another language, customer or sale', () => {
  const query = gql`
    query ($page: Int, $language: String, $customer: Int, $sale: SaleType) {
      getProducts(page: $page, languageCode: $language, customerId: $customer, saleType: $sale) {
        collection {
          name
        }
        meta {
          page
        }
      }
    }
  `;
  const page = (number: number, name: string) => ({
    getProducts: { collection: [{ name }], meta: { page: number } },
  });
  answer(query, {}, page(1, 'coat'));
  // `page` isn't one of the field's `keyArgs`, so this page joins the list that the request
  // without a page has started.
  answer(query, { page: 2 }, page(2, 'scarf'));
  // Language, customer and sale type are `keyArgs`, so this write and the next two go to lists of
  // their own. Otherwise the first list would hold five products instead of coat and scarf.
  answer(query, { page: 2, language: 'fr' }, page(2, 'écharpe'));
  answer(query, { page: 2, customer: 1 }, page(2, 'hat'));
  answer(query, { page: 2, sale: 'private' }, page(2, 'belt'));
  expect(read(query)).toMatchObject({
    getProducts: { collection: [{ name: 'coat' }, { name: 'scarf' }], meta: { page: 2 } },
  });

  // Page 0 counts as a first page, because `isFirstPage` tests for a falsy number. The new
  // collection therefore replaces coat and scarf instead of following them.
  answer(query, { page: 0 }, page(1, 'shoes'));
  expect(read(query)).toMatchObject({ getProducts: { collection: [{ name: 'shoes' }] } });
});

test('a late page is dropped if its list was started again and the pages before it are missing', () => {
  const query = gql`
    query ($page: Int) {
      getOrders(page: $page) {
        collection {
          invoiceId
        }
        meta {
          page
        }
      }
    }
  `;
  const page = (number: number) => ({
    getOrders: { collection: [{ invoiceId: `K${number}` }], meta: { page: number } },
  });
  answer(query, {}, page(1));
  answer(query, { page: 2 }, page(2));
  // Starts the list again: it now holds only K1, and its page number falls from 2 to 1.
  answer(query, {}, page(1));
  // Page 3 could follow only page 2 or a later one. The list is at page 1, and 3 is more than 1 +
  // 1, so `mergePages` returns the existing list unchanged.
  answer(query, { page: 3 }, page(3));
  expect(read(query)).toMatchObject(page(1));
});

test("a new order during paging doesn't make another order appear twice", () => {
  const query = gql`
    query ($page: Int) {
      getOrders(page: $page) {
        collection {
          invoiceId
        }
        meta {
          page
        }
      }
    }
  `;
  const page = (number: number, ...ids: string[]) => ({
    getOrders: { collection: ids.map((invoiceId) => ({ invoiceId })), meta: { page: number } },
  });
  answer(query, {}, page(1, 'K3', 'K2'));
  // K3 is new and has pushed K2 from the first page to the second. Appending gives K3, K2, K2, K1,
  // and keeping the first entry of each `invoiceId` leaves K3, K2, K1.
  answer(query, { page: 2 }, page(2, 'K2', 'K1'));
  expect(read(query)).toMatchObject(page(2, 'K3', 'K2', 'K1'));
});

test('an order that is on two pages is listed once, with all its lines', () => {
  const query = gql`
    query ($page: Int) {
      getReturnableItems(page: $page) {
        collection {
          orderId
          items {
            id
            itemId
            sku
          }
        }
        meta {
          page
        }
      }
    }
  `;
  // An order with one product in several sizes.
  const order = (orderId: string, ...sizes: string[]) => ({
    __typename: 'ReturnableItems',
    orderId,
    items: sizes.map((size) => ({
      __typename: 'OrderDetailsItem',
      ...{ id: 1, itemId: `${orderId}-${size}`, sku: `coat-${size}` },
    })),
  });
  const page = (number: number, ...collection: object[]) => ({
    getReturnableItems: { collection, meta: { page: number } },
  });
  answer(query, { page: 1 }, page(1, order('A', 'S', 'M'), order('B', 'S')));
  // Order B is one cache record, because `ReturnableItems` is keyed by `orderId`. Its lines merge
  // to S, S, L and, without the repeated `itemId`, to S, L. All lines have the `id` 1, so
  // comparing that field would leave one line per order. The list itself merges from A, B, B, C to
  // A, B, C.
  answer(query, { page: 2 }, page(2, order('B', 'S', 'L'), order('C', 'M')));
  expect(read(query)).toMatchObject(
    page(2, order('A', 'S', 'M'), order('B', 'S', 'L'), order('C', 'M')),
  );
});

test('every change of a cart creates a new cache record, and all of them can be removed at once', () => {
  const query = gql`
    query ($token: String) {
      getCart(token: $token) {
        token
        dateUpdated
        currency
        formatFinalTotal
        items
        coupon
      }
    }
  `;
  const cart = (dateUpdated: string) => ({
    getCart: {
      __typename: 'Cart',
      ...{ token: 'c', dateUpdated, currency: 'CAD', formatFinalTotal: '$0' },
      ...{ items: [], coupon: null },
    },
  });
  // Cache ids begin with the type name and a colon, so this counts the cart records in a snapshot
  // of the cache.
  const records = () => Object.keys(cache.extract()).filter((id) => id.startsWith('Cart:'));
  answer(query, { token: 'c' }, cart('Monday'));
  // Only `dateUpdated` differs, but it is a key field of `Cart`, so Tuesday's cart becomes a
  // second record and Monday's stays.
  answer(query, { token: 'c' }, cart('Tuesday'));
  expect(records()).toHaveLength(2);

  deleteFromApolloCache(cache, 'Cart');
  expect(records()).toEqual([]);
  // The `getCart` field still refers to a removed record. The cache treats such a field as
  // missing, so a query that shows the cart has to fetch it again.
  expect(read(query, { token: 'c' })).toBeNull();
});

test("a customer's fields are kept if a later response doesn't contain them", () => {
  const customer = (fields: string) => gql`{ getCustomer(customerId: 1) { ${fields} } }`;
  const whole = customer('email salesEligibilityTags');
  answer(
    whole,
    {},
    { getCustomer: { email: 'ada@korvel.example', salesEligibilityTags: ['vip'] } },
  );
  // This answer lacks the tags. `merge: true` on `getCustomer` keeps the cached ones, whereas a
  // replaced object would have only the email.
  answer(customer('email'), {}, { getCustomer: { email: 'ada@korvel.test' } });
  // The update works only if the whole query can still be read: had the tags been lost,
  // `updateApolloQueryCache` would do nothing. The patch replaces the tags and leaves the newer
  // email alone.
  updateApolloQueryCache(cache, whole, {}, { salesEligibilityTags: [] });
  expect(read(whole)).toEqual({
    getCustomer: { email: 'ada@korvel.test', salesEligibilityTags: [] },
  });
});

test("the facets and the fallbacks of a listing don't replace each other", () => {
  cache = createCache('halcyra');
  const listing = (field: string) => gql`{ connectedProducts(first: 0) { metadata { ${field} } } }`;
  const part = (field: string) => ({
    connectedProducts: {
      __typename: 'ProductConnection',
      metadata: { __typename: 'ProductConnectionMetadata', [field]: ['x'] },
    },
  });
  answer(listing('colors'), {}, part('colors'));
  // Both queries have the same key arguments, so they share one cached listing. Without the merge
  // policy, this write would replace the metadata and the colours would be lost.
  answer(listing('fallbacks'), {}, part('fallbacks'));
  expect(read(listing('colors'))).toMatchObject(part('colors'));
  expect(read(listing('fallbacks'))).toMatchObject(part('fallbacks'));
});

test('each listing keeps its own product count of a brand', () => {
  cache = createCache('halcyra');
  const facets = gql`
    query ($gender: String) {
      connectedProducts(first: 0, where: { gender: $gender }) {
        metadata {
          brands {
            id
            productCount
          }
        }
      }
    }
  `;
  const counted = (productCount: number) => ({
    connectedProducts: {
      metadata: { brands: [{ __typename: 'Brand', id: 12, productCount }] },
    },
  });
  answer(facets, { gender: 'women' }, counted(80));
  // Both listings contain the brand 12. If brands were shared by id, this write would change the
  // women's count from 80 to 3. With `keyFields: false`, each listing stores its own copy.
  answer(facets, { gender: 'men' }, counted(3));
  expect(read(facets, { gender: 'women' })).toMatchObject(counted(80));
});

test('watching and reading a list give the same object, also after a change', () => {
  const query = gql`
    {
      getProducts {
        collection {
          name
        }
      }
    }
  `;
  const products = (name: string) => ({ getProducts: { collection: [{ name }] } });
  let watched: unknown;
  cache.watch({
    query,
    optimistic: true,
    // The cache calls this after a write that changes the watched result, so `watched` holds the
    // latest one.
    callback: ({ result }) => {
      watched = result;
    },
  });
  answer(query, {}, products('coat'));
  // A request without a page replaces the list, so only the scarf remains.
  answer(query, {}, products('scarf'));
  expect(watched).toEqual(products('scarf'));
  // `toBe` compares identity, so an equal copy would fail. The watch asks for optimistic data and
  // `read` doesn't, yet without optimistic updates both must give the same object.
  expect(read(query)).toBe(watched);
});
