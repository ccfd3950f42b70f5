import { act, renderHook, waitFor } from '@testing-library/react-native';

import { openTestShop, storeLogin } from '../../../local/testShop';
import { EFilterType, Gender } from '../../base/enums';
import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { persistStoredKey } from '../../base/storage/storedState';
import { OrderByField, OrderByOption } from '../../data/catalogue/generated';
import type { ProductOrderBy } from '../../data/catalogue/listingParams';
import { catalogueEndpoint, commerceEndpoint } from '../../data/operationFactory';
import { refetchPrices } from '../../data/refetchPrices';
import { answerNext } from '../../platform/fake.web';
import { switches } from '../../platform/switches.web';
import { TestProviders } from '../../state/testProviders';
import { getFilters } from './filters/filterQuery';
import { noSales } from './saleCheckboxes';
import { useGetProductsByFilters } from './useGetProductsByFilters';

const shop = openTestShop();

const listingQuery = {
  gender: Gender.Women,
  filters: getFilters({}),
  sales: noSales,
  relatedBrands: [],
  isConnected: true,
};

const list = (initialProps?: ProductOrderBy, filters = listingQuery.filters) =>
  renderHook(
    (orderBy?: ProductOrderBy) =>
      useGetProductsByFilters({ ...listingQuery, filters, orderBy, onCompleted: () => {} }),
    { wrapper: TestProviders, initialProps },
  );

const recommended = { field: OrderByField.NewArrivals, direction: OrderByOption.Desc };
const becomeMember = async () => {
  await persistStoredKey(ELocalStorageKey.CUSTOMER_ID, 1001);
  answerNext('quentaBridge.getFeatureFlags', { isPLPPersonalizedEnabled: true });
};

test('a guest gets the general recommendations of the catalogue', async () => {
  // The commerce API knows only members, so the list must load without it.
  await shop.answerNext({ server: 'commerce', operation: '*', noAnswer: true, times: 0 });
  answerNext('quentaBridge.getFeatureFlags', { isPLPPersonalizedEnabled: true });
  const { result } = list(recommended);
  await waitFor(() => expect(result.current?.products?.length).toBe(54));
});

test('a long list stays complete when the flags are delivered again', async () => {
  await persistStoredKey(ELocalStorageKey.CUSTOMER_ID, 1001);
  const flags = {
    isPLPPersonalizedEnabled: true,
    multivariateMobileRetryOperations: '["getSearchSuggestion"]',
  };
  answerNext('quentaBridge.getFeatureFlags', flags, flags);
  const { result } = list({ field: OrderByField.NewArrivals, direction: OrderByOption.Desc });
  const expectProducts = (length: number) =>
    waitFor(() => expect(result.current?.products?.length).toBe(length));
  await expectProducts(54);
  await act(() => result.current.fetchMoreProducts());
  await expectProducts(108);

  await shop.reset();
  act(() => switches.set({ flags: {} }));
  await waitFor(async () => expect(await shop.requests('GetProducts')).toHaveLength(1));
  await waitFor(() => expect(result.current.productsIsLoading).toBe(false));
  expect(result.current.products?.length).toBe(108);
});

test('after a refresh, no page keeps its old prices', async () => {
  await becomeMember();
  const { result } = list(recommended);
  const expectProducts = (length: number) =>
    waitFor(() => expect(result.current?.products?.length).toBe(length));
  await expectProducts(54);
  await act(() => result.current.fetchMoreProducts());
  await expectProducts(108);

  await shop.reset();
  await shop.answerNext({ operation: 'GetProducts', held: 'answer' });
  act(() => commerceEndpoint.refreshAll());
  await waitFor(async () => expect(await shop.requests('GetProducts')).toHaveLength(1));
  expect(result.current.products).toHaveLength(108);
  await act(() => shop.release());
  await expectProducts(54);
  await act(() => result.current.fetchMoreProducts());
  await expectProducts(108);
  expect(await shop.requests('GetProducts')).toHaveLength(2);
});

test('an invitation to a private sale changes the prices on all pages', async () => {
  await shop.control('POST', 'sales', { privateStart: Date.now() + 3_600_000 });
  await storeLogin('mina@korvel.example');
  answerNext('quentaBridge.getFeatureFlags', { isPLPPersonalizedEnabled: true });
  const { result } = list(recommended);
  const expectProducts = (length: number) =>
    waitFor(() => expect(result.current?.products?.length).toBe(length));
  await expectProducts(54);
  await act(() => result.current.fetchMoreProducts());
  await expectProducts(108);
  const prices = () => result.current.products?.map(({ price }) => price);
  const before = prices();

  await shop.control('POST', 'sales', { privateStart: Date.now() - 3_600_000 });
  act(refetchPrices);
  await waitFor(() => expect(prices()?.slice(0, 54)).not.toEqual(before?.slice(0, 54)));
  await act(() => result.current.fetchMoreProducts());
  await expectProducts(108);
  expect(prices()?.slice(54)).not.toEqual(before?.slice(54));
});

test.each([
  ['the catalogue', async () => {}, undefined],
  ['recommendations', becomeMember, recommended],
])(
  '%s: no page is lost if the end is reached again while a page is being added',
  async (_, begin, orderBy) => {
    await begin();
    const tops = { id: 110, title: 'Tops', type: EFilterType.CATEGORIES };
    const { result } = list(orderBy, getFilters({ categories: [tops] }));
    const expectProducts = (length: number) =>
      waitFor(() => expect(result.current?.products?.length).toBe(length));
    await expectProducts(54);
    for (const length of [108, 122]) {
      const { fetchMoreProducts } = result.current;
      await act(async () => {
        await fetchMoreProducts();
        await fetchMoreProducts();
      });
      await expectProducts(length);
    }
    expect(result.current.nextPage).toBeUndefined();
  },
);

test('a page that arrives after a change of the sort is requested again when the old sort returns', async () => {
  const { result, rerender } = list();
  await waitFor(() => expect(result.current?.products?.length).toBe(54));
  const countRequests = async () => (await shop.requests('getProducts')).length;
  const before = await countRequests();
  await shop.answerNext({ operation: 'getProducts', held: 'answer' });
  const latePage = result.current.fetchMoreProducts();
  // The page's request must arrive before the sort changes, because the shop holds back only one request.
  await waitFor(async () => expect(await countRequests()).toBe(before + 1));
  rerender({ field: OrderByField.Price, direction: OrderByOption.Asc });
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  const cheapest = result.current.products;
  await act(async () => {
    await shop.release();
    await latePage;
  });
  expect(result.current.products).toEqual(cheapest);

  rerender(undefined);
  await waitFor(() => expect(result.current.products).not.toEqual(cheapest));
  await act(() => result.current.fetchMoreProducts());
  expect(result.current.products).toHaveLength(108);
});

test('a late page is reported with the current state of the listing', async () => {
  const reported: string[] = [];
  const { result, rerender } = renderHook(
    (moment: string) =>
      useGetProductsByFilters({ ...listingQuery, onCompleted: () => reported.push(moment) }),
    { wrapper: TestProviders, initialProps: 'when it was asked for' },
  );
  await waitFor(() => expect(result.current?.products?.length).toBe(54));
  reported.length = 0;
  const { fetchMoreProducts } = result.current;
  rerender('when it came');
  await act(fetchMoreProducts);
  expect(reported).toEqual(['when it came']);
});

test("the client's cache keeps only the first page, however long the list is", async () => {
  const known = () =>
    Object.keys(catalogueEndpoint.client?.cache.extract() ?? {}).filter((id) =>
      /^Product:/.test(id),
    );
  const { result } = list();
  await waitFor(() => expect(known()).toHaveLength(54));
  await act(() => result.current.fetchMoreProducts());
  expect(result.current.products).toHaveLength(108);
  expect(known()).toHaveLength(54);
});

test('a lost first page is requested again without a press, but not while the phone is offline', async () => {
  await shop.answerNext({ operation: 'getProducts', noAnswer: true });
  const { result } = list();
  await waitFor(() => expect(result.current?.failure).toBeTruthy());
  act(() => switches.set({ offline: true }));
  const before = await shop.requests('getProducts');
  // Longer than the first pause of `useAutoRetry`.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1500)));
  expect(await shop.requests('getProducts')).toHaveLength(before.length);
  expect(result.current).toMatchObject({ failure: expect.anything(), isLoading: false });

  act(() => switches.set({ offline: false }));
  await waitFor(() => expect(result.current.products).toHaveLength(54));
});

const noProducts = (pageInfo: { hasNextPage: boolean; endCursor: string | null }) => ({
  data: { products: { edges: [], metadata: null, pageInfo, paginationInfo: { total: 920 } } },
});

test.each<[string, object]>([
  ['a lost connection', { noAnswer: true }],
  ['an HTTP error', { status: 500 }],
  ['a refusal', { refusal: { message: 'Busy' } }],
  ['no list', { data: { products: null } }],
  ['no products, and more after them', noProducts({ hasNextPage: true, endCursor: null })],
  ['no products, and none after them', noProducts({ hasNextPage: false, endCursor: null })],
])(
  'after %s instead of a page, the customer can load the page with another try',
  async (_, answer) => {
    const { result } = list();
    await waitFor(() => expect(result.current?.products?.length).toBe(54));
    const before = (await shop.requests('getProducts')).length;
    await shop.answerNext({ operation: 'getProducts', ...answer });
    await act(() => result.current.fetchMoreProducts());
    expect(result.current.nextPage).toMatchObject({ isMissing: true, error: expect.anything() });

    // While the customer scrolls on, each new row calls `fetchMoreProducts` again.
    for (let row = 0; row < 10; row += 1) await act(() => result.current.fetchMoreProducts());
    expect((await shop.requests('getProducts')).length).toBeLessThan(before + 4);

    await act(async () => result.current.fetchNextPage());
    await waitFor(() => expect(result.current.products).toHaveLength(108));
    expect(result.current.nextPage?.isMissing).toBe(false);
  },
);
