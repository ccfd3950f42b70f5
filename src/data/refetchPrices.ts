import { useSyncExternalStore } from 'react';

import { createListeners } from '../base/listeners';
import { commerceEndpoint } from './operationFactory';

/**
 * The commerce API's queries that are fetched again for new prices. `useAutoRefetchCart` does this for the
 * bag.
 */
const PRICED = [
  'GetWishList',
  'GetProducts',
  'GetRecentViewedProducts',
  'getProductCarousel',
  'getProductWidgets',
];

/** How often each open query has fetched new prices. */
const counts = new WeakMap<object, number>();
const { subscribe, notify } = createListeners();

/** Goes up when the query has fetched new prices: pages that were loaded before have outdated ones. */
export const usePriceRefetchCount = (query: object): number =>
  useSyncExternalStore(subscribe, () => counts.get(query) ?? 0);

/**
 * Updates open screens after the customer's prices have changed, for example with an invitation to a private
 * sale.
 */
export const refetchPrices = (): void => {
  void commerceEndpoint.client?.refetchQueries({
    include: 'active',
    onQueryUpdated: (query) =>
      PRICED.includes(query.queryName ?? '') &&
      query.refetch().then(() => {
        counts.set(query, (counts.get(query) ?? 0) + 1);
        notify();
      }),
  });
};
