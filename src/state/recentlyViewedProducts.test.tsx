import { act, renderHook, waitFor } from '@testing-library/react-native';

import { openTestShop } from '../../local/testShop';
import { settings } from '../base/settings/settings';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { persistStoredKey } from '../base/storage/storedState';
import { GetNewArrivalsProductsDocument } from '../data/catalogue/generated';
import { createCatalogueClient } from '../data/clients/catalogueClient';
import { catalogueOptions } from '../data/operationFactory';
import { keyValueStore } from '../platform/keyValueStore';
import { answerNext } from '../platform/standIn.web';
import { useRecentlyViewedProducts } from './recentlyViewedProducts';
import { TestHolders } from './testHolders';
import { useGetRecentViewedProducts } from './useGetRecentViewedProducts';

let shop: Awaited<ReturnType<typeof openTestShop>>;
let catalogue: ReturnType<typeof createCatalogueClient>;

beforeAll(async () => {
  shop = await openTestShop();
  settings.appSyncApiUrl = shop.commerceUrl;
  settings.halcyraApiUrl = shop.catalogueUrl;
  catalogue = createCatalogueClient();
  catalogueOptions.client = catalogue;
});
afterAll(() => shop.close());

beforeEach(async () => {
  await keyValueStore.clear();
  await shop.reset();
  await persistStoredKey(ELocalStorageKey.COUNTRY, 'ca');
});

const start = () =>
  renderHook(() => ({ ...useRecentlyViewedProducts(), ...useGetRecentViewedProducts() }), {
    wrapper: TestHolders,
  }).result;

const someProductIds = async (count: number): Promise<number[]> => {
  const { data } = await catalogue.query({
    query: GetNewArrivalsProductsDocument,
    variables: { first: count, with: {}, country: 'ca' },
  });
  return data?.products?.edges.map(({ node }) => Number(node.id)) ?? [];
};

test('the catalogue is asked from the fourth product on, and shows the newest first', async () => {
  const ids = await someProductIds(4);
  answerNext('quentaBridge.getFeatureFlags', { isMobileRecentlyViewedFromFederationEnabled: true });
  const state = start();
  await waitFor(() => expect(state.current).not.toBeNull());

  for (const id of ids.slice(0, 3)) {
    act(() => state.current.addViewedProduct(id));
  }
  const none = state.current.recentlyViewedProductsIds;
  expect(none).toEqual([]);
  expect(await shop.requests('GetRecentlyViewedProducts')).toEqual([]);

  act(() => state.current.addViewedProduct(ids[3] ?? 0));
  await waitFor(() => expect(state.current.recentlyViewedData?.products).toHaveLength(4));
  expect(state.current.recentlyViewedData?.products.map(({ id }) => id)).toEqual(ids.reverse());
});

test('the commerce API is asked for the preferred department, or for women', async () => {
  await persistStoredKey(ELocalStorageKey.PRODUCTS_VIEWED, await someProductIds(4));
  const state = start();
  await waitFor(() => expect(state.current?.recentlyViewedData?.products).toHaveLength(4));
  const requests = await shop.requests('GetRecentViewedProducts');
  expect(requests.at(-1)).toMatchObject({
    variables: {
      gender: 'women',
      recentlyViewedProductsIds: state.current.recentlyViewedProductsIds,
    },
  });
});
