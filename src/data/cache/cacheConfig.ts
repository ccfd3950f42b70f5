import type { TypePolicies } from '@apollo/client/cache';
import { relayStylePagination } from '@apollo/client/utilities';

import { mergeAppSyncGetProducts, mergePages, mergeReturnableItems } from './pagedLists';
import { mergeVariants } from './mergeVariants';

const halcyra: TypePolicies = {
  // Each listing has its own product counts, so listings don't share these objects.
  Brand: { keyFields: false, merge: true },
  Category: { keyFields: false, merge: true },
  Tag: { keyFields: false },
  // Not shared, because a size's name may be the maker's or that of the customer's country.
  Size: { keyFields: false },
  Product: { fields: { variants: { merge: mergeVariants } } },
  // Two queries fetch a listing's metadata: one the facets, one the fallbacks. Merging keeps both.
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
  // Each change of a cart creates a new cache record. `deleteFromApolloCache` removes the old ones.
  Cart: {
    keyFields: ['token', 'dateUpdated', 'currency', 'formatFinalTotal', 'items', 'coupon'],
  },
  ProductWithSize: {
    keyFields: ['code', 'size', ['sku'], 'price', priceKeys, 'discountPercentageInteger'],
    fields: { size: { merge: true }, price: { merge: true } },
  },
  // Home widgets fetch prices without their currency. Merging keeps the currency that other lists have
  // fetched.
  Product: { keyFields: ['code', 'price', priceKeys], fields: { price: { merge: true } } },
  Brand: { keyFields: ['name'] },
  OrderDetailsItem: { keyFields: ['id', 'itemId', 'sku'] },
  RootCategory: { keyFields: false },
  // These objects have the same ids in every language and loyalty programme, but different texts.
  LoyaltyLevel: { keyFields: false },
  LoyaltyLink: { keyFields: false },
  OrderLoyaltyPoints: { keyFields: false },
  Perk: { keyFields: false },
  PerkWidget: { keyFields: false },
  // These belong to one order, return or picture. Elsewhere, the same id may have other values.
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
      // The new list replaces the old one, so that deleted cards disappear.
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

/** Apollo's type policies for each server: what identifies an object, and how pages of a list are merged. */
export const cacheConfig = { halcyra, appSync };
