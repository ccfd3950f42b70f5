import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { openTestShop } from '../../../local/testShop';
import { FeatureFlagsProvider } from '../../base/settings/featureFlags';
import { answerNext } from '../../platform/fake.web';
import { switches } from '../../platform/switches.web';
import { GetMaintenanceStatusDocument } from '../commerce/generated';
import { useGetProductStockQuery } from '../commerce/operations';
import { ApolloClientProvider } from './ApolloClientProvider';
import { getClients } from './getClients';

const stockOf = (sku: string) => ({
  operation: 'getProductStock',
  data: {
    getProductStock: {
      __typename: 'ProductStock',
      stockBySize: [
        { __typename: 'StockBySize', sku, stock: 1, isLowStock: false, isOutOfStock: false },
      ],
    },
  },
});

const flagDelivery = { multivariateMobileRetryOperations: '["getSearchSuggestion"]' };

const shop = openTestShop();

const variables = { productCode: 'AB-1' };
const wrapper = ({ children }: { children: ReactNode }) => (
  <FeatureFlagsProvider>
    <ApolloClientProvider>{children}</ApolloClientProvider>
  </FeatureFlagsProvider>
);

test('a query that starts before the first flags have arrived is sent only once', async () => {
  await shop.answerNext(stockOf('only'), stockOf('again'));
  answerNext('quentaBridge.getFeatureFlags', flagDelivery);
  const { result } = renderHook(() => useGetProductStockQuery({ variables }), { wrapper });
  await waitFor(() => expect(result.current.data).toBeDefined());
  expect(await shop.requests('getProductStock')).toHaveLength(1);
});

test('that query is also sent only once if rendering is slow', async () => {
  await shop.answerNext(stockOf('only'), stockOf('again'));
  const flags = new Promise((resolve) => setTimeout(() => resolve(flagDelivery), 10));
  answerNext('quentaBridge.getFeatureFlags', flags);
  const { result } = renderHook(() => useGetProductStockQuery({ variables }), { wrapper });
  const begin = performance.now();
  while (performance.now() - begin < 1100);
  await waitFor(() => expect(result.current.data).toBeDefined());
  expect(await shop.requests('getProductStock')).toHaveLength(1);
});

test('each delivery of flags builds a new commerce client, which fetches open queries again', async () => {
  await shop.answerNext(stockOf('first'), stockOf('second'), stockOf('third'));
  answerNext('quentaBridge.getFeatureFlags', undefined, flagDelivery, flagDelivery);

  const { result } = renderHook(() => useGetProductStockQuery({ variables }), { wrapper });
  const shownSku = () => result.current.data?.getProductStock?.stockBySize?.[0]?.sku;
  await waitFor(() => expect(shownSku()).toBe('first'));

  for (const sku of ['second', 'third']) {
    const before = getClients().appSyncClient;
    before?.writeQuery({
      query: GetMaintenanceStatusDocument,
      data: { getMaintenanceStatus: null },
    });
    act(() => switches.set({ flags: {} }));

    await waitFor(() => expect(shownSku()).toBe(sku));
    const after = getClients().appSyncClient;
    expect(after).not.toBe(before);
    expect(after?.readQuery({ query: GetMaintenanceStatusDocument })).toBeNull();
  }
});
