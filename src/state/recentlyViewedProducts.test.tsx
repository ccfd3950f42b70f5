import { act, renderHook, waitFor } from '@testing-library/react-native';

import { openTestShop } from '../../local/testShop';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { persistStoredKey } from '../base/storage/storedState';
import { GetNewArrivalsProductsDocument } from '../data/catalogue/generated';
import { getClients } from '../data/clients/getClients';
import { answerNext } from '../platform/fake.web';
import { useRecentlyViewedProducts } from './recentlyViewedProducts';
import { TestProviders } from './testProviders';
import { useGetRecentViewedProducts } from './useGetRecentViewedProducts';

const shop = openTestShop();

const start = () =>
  renderHook(() => ({ ...useRecentlyViewedProducts(), ...useGetRecentViewedProducts() }), {
    wrapper: TestProviders,
  }).result;

const someProductIds = async (count: number): Promise<number[]> => {
  const answer = await getClients().halcyraClient?.query({
    query: GetNewArrivalsProductsDocument,
    variables: { first: count, with: {}, country: 'ca' },
  });
  return answer?.data?.products?.edges.map(({ node }) => Number(node.id)) ?? [];
};

test('the viewed products are requested once there are four, and shown newest first', async () => {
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

test('without a preferred department, the viewed products are requested for women', async () => {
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
