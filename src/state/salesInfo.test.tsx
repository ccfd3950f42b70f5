import { act, renderHook, waitFor } from '@testing-library/react-native';

import { createSessionToken } from '../../local/commerce/sessionToken';
import { openTestShop } from '../../local/testShop';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { loadStoredKey, persistStoredKey } from '../base/storage/storedState';
import { catalogueEndpoint, commerceEndpoint } from '../data/operationFactory';
import { answerNext } from '../platform/fake.web';
import { record } from '../platform/record';
import { useCustomer } from './customer';
import { useSalesInfo } from './salesInfo';
import { TestProviders } from './testProviders';

const shop = openTestShop();

const DAY = 24 * 60 * 60 * 1000;
const inDays = (days: number) => new Date(Date.now() + days * DAY).toISOString();
const running = JSON.stringify({ startDate: inDays(-1), endDate: inDays(1) });
const coming = JSON.stringify({ startDate: inDays(1), endDate: inDays(2) });

beforeEach(() => persistStoredKey(ELocalStorageKey.CUSTOMER_PRIVATE_SALE_TAGS, ['vip']));

test.each([
  ['the public sale', running, coming, true, false],
  ['the private sale', coming, running, false, true],
])('%s in the feature flags reaches screens and analytics', async (_, ...sale) => {
  const [publicDates, privateDates, isSale, isPrivateSale] = sale;
  answerNext('quentaBridge.getFeatureFlags', {
    isDeprecateGetSaleInfoEnabled: true,
    multivariatePublicSaleDates: publicDates,
    multivariatePrivateSaleDates: privateDates,
  });
  const { result } = renderHook(useSalesInfo, { wrapper: TestProviders });
  await waitFor(() =>
    expect(result.current).toEqual({
      isCurrenlyInSalesPeriod: isSale,
      isCurrenlyInPrivateSalesPeriod: isPrivateSale,
      isUserEligibleForPrivateSales: isPrivateSale,
      salesOrPrivateSalesEnabled: true,
    }),
  );
  expect(await loadStoredKey(ELocalStorageKey.ANALYTICS_SALES_PARAMS)).toEqual({
    isDeprecateGetSaleInfoEnabled: true,
    is_sale: Number(isSale),
    is_private_sale: Number(isPrivateSale),
  });
});

test('a sale begins and ends while the app is open', async () => {
  jest.useFakeTimers();
  const pass = (hours: number) => act(() => jest.advanceTimersByTimeAsync(hours * 60 * 60 * 1000));
  answerNext('quentaBridge.getFeatureFlags', {
    isDeprecateGetSaleInfoEnabled: true,
    multivariatePublicSaleDates: coming,
    // If one date is invalid, the other ones must still take effect.
    multivariatePrivateSaleDates: JSON.stringify({ startDate: 20260101, endDate: inDays(1) }),
  });
  const { result } = renderHook(useSalesInfo, { wrapper: TestProviders });
  await pass(23);
  const before = result.current;
  expect(before).toMatchObject({ salesOrPrivateSalesEnabled: false });
  await pass(0.9);
  expect(result.current).toBe(before);

  await pass(0.2);
  expect(result.current).toMatchObject({ isCurrenlyInSalesPeriod: true });
  await pass(24);
  expect(result.current).toMatchObject({ isCurrenlyInSalesPeriod: false });
  jest.useRealTimers();
});

test('prices are fetched again when a private sale ends during a public one', async () => {
  jest.useFakeTimers();
  const pass = (hours: number) => act(() => jest.advanceTimersByTimeAsync(hours * 60 * 60 * 1000));
  answerNext('quentaBridge.getFeatureFlags', {
    isDeprecateGetSaleInfoEnabled: true,
    multivariatePublicSaleDates: JSON.stringify({ startDate: inDays(-1), endDate: inDays(9) }),
    multivariatePrivateSaleDates: running,
  });
  renderHook(useSalesInfo, { wrapper: TestProviders });
  await pass(23);
  const before = [commerceEndpoint.client, catalogueEndpoint.client];
  const areKept = () =>
    before.map((client) =>
      [commerceEndpoint, catalogueEndpoint].some((now) => now.client === client),
    );
  await pass(0.9);
  expect(areKept()).toEqual([true, true]);
  // First the private sale ends; a few seconds later, the prices are requested again.
  await pass(0.2);
  await pass(0.1);
  const asked = record.of('quentaBridge.refreshHomePage').length;
  expect(asked).toBeGreaterThan(0);
  expect(areKept()).toEqual([false, false]);
  await pass(24);
  expect(record.of('quentaBridge.refreshHomePage')).toHaveLength(asked);
  jest.useRealTimers();
});

test('a login or a logout does not count as the start or end of a private sale', async () => {
  await persistStoredKey(ELocalStorageKey.CUSTOMER_PRIVATE_SALE_TAGS, []);
  answerNext('quentaBridge.getFeatureFlags', {
    isDeprecateGetSaleInfoEnabled: true,
    multivariatePublicSaleDates: coming,
    multivariatePrivateSaleDates: running,
  });
  const { result } = renderHook(() => ({ ...useSalesInfo(), ...useCustomer() }), {
    wrapper: TestProviders,
  });
  const expectInvited = (isInvited: boolean) =>
    waitFor(() => expect(result.current?.isUserEligibleForPrivateSales).toBe(isInvited));
  /** Longer than the delay after which a sale's start or end refreshes the prices. */
  const wait = () => act(() => new Promise((resolve) => setTimeout(resolve, 1100)));
  const random = jest.spyOn(Math, 'random').mockReturnValue(0);
  await expectInvited(false);
  const { client } = catalogueEndpoint;

  const { token } = createSessionToken(1001, 'mina@korvel.example', Date.now());
  act(() => result.current.setLoginData({ customerId: '1001', email: 'mina', token }));
  await expectInvited(true);
  await wait();
  expect(catalogueEndpoint.client).toBe(client);
  await act(() => result.current.handleLogout());
  await expectInvited(false);
  await wait();
  expect(catalogueEndpoint.client).toBe(client);
  random.mockRestore();
});

test('the dates of a sale are kept after a login and a logout, even if the server fails', async () => {
  const dates = { salesEnabled: true, startAt: inDays(-1), endAt: inDays(1) };
  await shop.answerNext(
    {
      operation: 'getSalesInfo',
      data: { getSalesInfo: { ...dates, privateSaleStartAt: null, privateSaleEndAt: null } },
    },
    { operation: 'getSalesInfo', status: 500, times: 0 },
  );
  const seen = new Set<boolean | null>();
  const { result } = renderHook(
    () => {
      const { isCurrenlyInSalesPeriod: isSale } = useSalesInfo();
      seen.add(isSale);
      return { ...useCustomer(), isSale };
    },
    { wrapper: TestProviders },
  );
  const asked = async () => (await shop.requests('getSalesInfo')).length;
  await waitFor(() => expect(result.current?.isSale).toBe(true));
  seen.clear();

  act(() => result.current.setLoginData({ customerId: '1002', email: 'theo', token: 'theo' }));
  await waitFor(async () => expect(await asked()).toBeGreaterThan(1));
  const askedBefore = await asked();
  await act(() => result.current.handleLogout());
  await waitFor(async () => expect(await asked()).toBeGreaterThan(askedBefore));
  expect([...seen]).toEqual([true]);
});
