import { commerceEndpoint } from './operationFactory';

/** The commerce API's queries with prices. The bag has an owner of its own. */
const PRICED = ['GetWishList', 'GetProducts', 'getProductCarousel', 'getProductWidgets'];

/** For open screens, when the commerce API would name other prices than a moment ago. */
export const refetchPrices = (): void => {
  void commerceEndpoint.client?.refetchQueries({
    include: 'active',
    onQueryUpdated: ({ queryName = '' }) => PRICED.includes(queryName),
  });
};
