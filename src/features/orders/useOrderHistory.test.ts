import { act, renderHook, waitFor } from '@testing-library/react-native';

import { createSessionToken } from '../../../local/commerce/sessionToken';
import { openTestShop } from '../../../local/testShop';
import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { persistStoredKey } from '../../base/storage/storedState';
import { getClients } from '../../data/clients/getClients';
import { CancelOrderByIdDocument } from '../../data/commerce/generated';
import { answerNext } from '../../platform/fake.web';
import { switches } from '../../platform/switches.web';
import { TestProviders } from '../../state/testProviders';
import { EOrderHistoryTab } from './orderEnumerations';
import { useOrderHistory } from './useOrderHistory';

const { ORDERS, RETURNS } = EOrderHistoryTab;

const shop = openTestShop();

const logIn = async (customerId: number, email: string) => {
  await persistStoredKey(ELocalStorageKey.CUSTOMER_ID, customerId);
  await persistStoredKey(
    ELocalStorageKey.CUSTOMER_TOKEN,
    createSessionToken(customerId, email, Date.now()).token,
  );
};

const open = (tab: EOrderHistoryTab, flags: Record<string, boolean>) => {
  answerNext('quentaBridge.getFeatureFlags', flags);
  return renderHook(() => useOrderHistory(tab), { wrapper: TestProviders }).result;
};
const newer = { isMobileOrdersReturnsV2Enabled: true };
const older = { isMobileOrdersReturnsV2Enabled: false };

/** Enough time for several pages that are fetched one after the other. */
const several = { timeout: 5000 };

const asked = (operation: string) => act(() => shop.requests(operation));

test('if the end of the list is reached twice at the same time, each page is fetched once', async () => {
  await logIn(1001, 'mina@korvel.example');
  const history = open(ORDERS, newer);
  const numbers = () => history.current?.orders.data?.map(({ id }) => id) ?? [];
  await waitFor(() => expect(numbers()).toHaveLength(10));

  await waitFor(async () => {
    const { fetchMore } = history.current.orders;
    await act(() => Promise.all([fetchMore(), fetchMore()]));
    expect(numbers()).toHaveLength(23);
  }, several);
  await act(() => history.current.orders.fetchMore());
  expect(new Set(numbers()).size).toBe(23);
  expect(numbers()).toHaveLength(23);
  expect([...(await asked('GetReturns')), ...(await asked('GetOrderHistory'))]).toEqual([]);
});

test('a long list stays visible when new feature flags arrive', async () => {
  await logIn(1001, 'mina@korvel.example');
  const flags = { ...newer, multivariateMobileRetryOperations: '[]' };
  answerNext('quentaBridge.getFeatureFlags', flags, flags);
  const seen = new Set<number | undefined>();
  const { result: history } = renderHook(
    () => {
      const { orders } = useOrderHistory(ORDERS);
      seen.add(orders.data?.length);
      return orders;
    },
    { wrapper: TestProviders },
  );
  await waitFor(() => expect(history.current?.data).toHaveLength(10));
  await waitFor(async () => {
    await act(() => history.current.fetchMore());
    expect(history.current.data).toHaveLength(23);
  }, several);

  seen.clear();
  act(() => switches.set({ flags: {} }));
  await waitFor(async () => expect(await asked('GetOrders')).toHaveLength(6), several);
  await waitFor(() => expect(history.current.hasMore).toBe(false));
  expect([...seen]).toEqual([23]);
});

test('while a long list is fetched again, it keeps its length and shows what has arrived', async () => {
  await logIn(1001, 'mina@korvel.example');
  const history = open(ORDERS, newer);
  const list = () => history.current?.orders.data ?? [];
  await waitFor(() => expect(list()).toHaveLength(10));
  await waitFor(async () => {
    await act(() => history.current.orders.fetchMore());
    expect(list()).toHaveLength(23);
  }, several);

  const numbers = list().map(({ id }) => id);
  const variables = { customerId: 1001, languageCode: 'EN', orderId: '700002', reasonId: 751 };
  const { appSyncClient } = getClients();
  await appSyncClient?.mutate({ mutation: CancelOrderByIdDocument, variables });
  // The second page doesn't arrive, and then fails.
  const second = { operation: 'GetOrders', held: 'request', status: 500 } as const;
  await shop.answerNext({ operation: 'GetOrders' }, second);
  await act(async () => void appSyncClient?.refetchQueries({ include: ['GetOrders'] }));
  const cancelled = () => list().find(({ invoiceId }) => invoiceId === 'K700002')?.status;
  await waitFor(() => expect(cancelled()).toBe('cancelled'));
  expect(list().map(({ id }) => id)).toEqual(numbers);

  await act(() => shop.release());
  await waitFor(() => expect(history.current.orders.isPageMissing).toBe(true));
  expect(list().map(({ id }) => id)).toEqual(numbers);
  await act(() => history.current.orders.fetchMore());
  await waitFor(() => expect(history.current.orders.hasMore).toBe(false), several);
  expect(list().map(({ id }) => id)).toEqual(numbers);
});

test('if new feature flags arrive during a request for a page, the page can be fetched again', async () => {
  await logIn(1001, 'mina@korvel.example');
  const flags = { ...newer, multivariateMobileRetryOperations: '[]' };
  answerNext('quentaBridge.getFeatureFlags', flags, flags);
  const { result } = renderHook(() => useOrderHistory(ORDERS).orders, { wrapper: TestProviders });
  await waitFor(() => expect(result.current?.data).toHaveLength(10));
  await shop.answerNext({ operation: 'GetOrders', held: 'answer' });
  const late = result.current.fetchMore();
  await waitFor(async () => expect(await asked('GetOrders')).toHaveLength(2));
  act(() => switches.set({ flags: {} }));
  await waitFor(async () => expect(await asked('GetOrders')).toHaveLength(3));
  await act(async () => {
    await shop.release();
    await late;
  });
  await act(() => result.current.fetchMore());
  await waitFor(() => expect(result.current.data).toHaveLength(20));
});

test('a page that couldn’t be loaded can be fetched again', async () => {
  await logIn(1001, 'mina@korvel.example');
  const history = open(ORDERS, newer);
  await waitFor(() => expect(history.current.orders.data).toHaveLength(10));
  await shop.answerNext({ operation: 'GetOrders', refusal: { message: 'Busy' }, times: 0 });
  await act(() => history.current.orders.fetchMore());
  expect(history.current.orders).toMatchObject({ isPageMissing: true, hasFailed: false });
  expect(history.current.orders.data).toHaveLength(10);

  await shop.reset();
  await act(() => history.current.orders.fetchMore());
  await waitFor(() => expect(history.current.orders.data).toHaveLength(20));
  expect(history.current.orders.isPageMissing).toBe(false);
});

test('the returns of the older service are found on all pages', async () => {
  await logIn(1001, 'mina@korvel.example');
  const history = open(RETURNS, older);
  const statuses = () => history.current.returns.data?.map(({ status }) => status);
  await waitFor(() => expect(statuses()).toHaveLength(4), several);
  expect(statuses()?.every((status) => status?.startsWith('return'))).toBe(true);
  // The list of orders contains the returned ones, too.
  expect(history.current.orders.data).toHaveLength(23);
  expect(await asked('GetReturns')).toEqual([]);
});

const meta = { __typename: 'Metadata', total: 0, count: 0 };

test.each([
  ['counts no pages for an empty list', { page: 1, totalPages: 0 }, 1],
  ['numbers every page as the first one', { page: 1, totalPages: 3 }, 3],
])('the requests end even if the shop %s', async (_, pages, requests) => {
  await logIn(1001, 'mina@korvel.example');
  const getOrderHistory = { collection: [], meta: { ...meta, ...pages } };
  await shop.answerNext({ operation: 'GetOrderHistory', data: { getOrderHistory }, times: 0 });
  const history = open(RETURNS, older);
  await waitFor(() =>
    expect(history.current.returns).toMatchObject({ data: [], isLoading: false, hasMore: false }),
  );
  expect(await asked('GetOrderHistory')).toHaveLength(requests);
});

test('if the first page can’t be loaded, the history isn’t shown as empty, and can be fetched again', async () => {
  await logIn(1001, 'mina@korvel.example');
  await shop.answerNext({ operation: 'GetReturns', refusal: { message: 'Busy' }, times: 0 });
  const history = open(RETURNS, newer);
  await waitFor(() => expect(history.current.returns.hasFailed).toBe(true));
  expect(history.current.returns.data).toBeUndefined();
  await shop.reset();
  act(() => history.current.returns.retry());
  await waitFor(() => expect(history.current.returns.data).toHaveLength(4));
  expect(history.current.returns.hasFailed).toBe(false);
});

test.each([
  ['no customer is logged in', 0, newer],
  ['the history is switched off', 1001, { ...older, isOrderHistoryPageDegradedModeEnabled: true }],
])('no request is sent while %s', async (_, customerId, flags) => {
  if (customerId) await logIn(customerId, 'mina@korvel.example');
  const history = open(ORDERS, flags);
  await waitFor(() => expect(history.current).not.toBeNull());
  expect(history.current.orders).toMatchObject({ isLoading: false, hasFailed: false });
  expect(history.current.orders.data).toBeUndefined();
  expect([...(await asked('GetOrders')), ...(await asked('GetOrderHistory'))]).toEqual([]);
});
