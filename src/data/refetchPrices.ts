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

/**
 * Updates open screens after the customer's prices have changed, for example with an invitation to a private
 * sale.
 */
export const refetchPrices = (): void => {
  void commerceEndpoint.client?.refetchQueries({
    include: 'active',
    onQueryUpdated: ({ queryName = '' }) => PRICED.includes(queryName),
  });
};
