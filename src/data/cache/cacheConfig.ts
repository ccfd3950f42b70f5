import type { TypePolicies } from '@apollo/client/cache';
import { relayStylePagination } from '@apollo/client/utilities';

import { mergeAppSyncGetProducts, mergePages, mergeReturnableItems } from './pagedLists';
import { mergeVariants } from './mergeVariants';

const halcyra: TypePolicies = {
  // A facet's entry counts the products of its own list, so no two lists may share one.
  Brand: { keyFields: false, merge: true },
  Category: { keyFields: false, merge: true },
  Tag: { keyFields: false },
  // One size has a name as it is sold and another one in the customer's country.
  Size: { keyFields: false },
  Product: { fields: { variants: { merge: mergeVariants } } },
  // Facets and fallbacks of one listing are asked apart and must not push each other out.
  ProductConnectionMetadata: { merge: true },
  Query: {
    fields: {
      connectedProducts: relayStylePagination([
        'country',
        'customerPrivateSaleTags',
        'sort',
        'where',
        'with',
      ]),
    },
  },
};

const priceKeys = ['formatRegular', 'formatSale'];

const appSync: TypePolicies = {
  // Every change to a cart makes another record; whoever changes one clears the old ones.
  Cart: {
    keyFields: ['token', 'dateUpdated', 'currency', 'formatFinalTotal', 'items', 'coupon'],
  },
  ProductWithSize: {
    keyFields: ['code', 'size', ['sku'], 'price', priceKeys, 'discountPercentageInteger'],
    fields: { size: { merge: true }, price: { merge: true } },
  },
  // Home widgets ask for a price without its currency, which must not take it from other lists.
  Product: { keyFields: ['code', 'price', priceKeys], fields: { price: { merge: true } } },
  Brand: { keyFields: ['name'] },
  OrderDetailsItem: { keyFields: ['id', 'itemId', 'sku'] },
  RootCategory: { keyFields: false },
  // Their ids name the same thing in every language and programme, each with texts of its own.
  LoyaltyLevel: { keyFields: false },
  LoyaltyLink: { keyFields: false },
  OrderLoyaltyPoints: { keyFields: false },
  Perk: { keyFields: false },
  PerkWidget: { keyFields: false },
  // These describe something as it stood in one order, return or picture, not everywhere.
  ModelInfo: { keyFields: false },
  OrderAddress: { keyFields: false },
  OrderModificationOption: { keyFields: false },
  PlaceOrderResponseAddress: { keyFields: false },
  ReturnDetailItem: { keyFields: false },
  ReturnableItems: { keyFields: ['orderId'], fields: { items: { merge: mergeReturnableItems } } },
  PlaceOrderSuccessResponseOrderSubOrderItem: { keyFields: ['sku'] },
  DraftOrderSubOrderItem: { keyFields: ['sku'] },
  Query: {
    fields: {
      getCustomer: { merge: true },
      // The newest list counts, also when it is shorter.
      getSavedCards: { merge: false },
      getOrderHistory: {
        keyArgs: ['customerId', 'languageCode'],
        merge: mergePages('OrderHistory', 'invoiceId'),
      },
      getOrders: {
        keyArgs: ['customerId', 'languageCode'],
        merge: mergePages('OrdersPaginated', 'invoiceId'),
      },
      getReturns: {
        keyArgs: ['customerId', 'languageCode'],
        merge: mergePages('ReturnsPaginated', 'returnAuthorizationNumber'),
      },
      getReturnableItems: {
        keyArgs: ['orderId', 'languageCode'],
        merge: mergePages('ReturnableItemsPaginated', 'orderId'),
      },
      getProducts: {
        keyArgs: [
          ...['countryCode', 'gender', 'brand', 'category', 'size', 'colors', 'sort', 'query'],
          ...['salesOnly', 'privateSalesOnly', 'languageCode', 'customerId', 'saleType'],
        ],
        merge: (existing, incoming, { args }) => mergeAppSyncGetProducts(existing, incoming, args),
      },
    },
  },
};

/** What has an identity, and how pages of a list come together, on each of the two servers. */
export const cacheConfig = { halcyra, appSync };
