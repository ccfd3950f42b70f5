import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { FeatureFlagsProvider } from '../../base/settings/featureFlags';
import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { persistStoredKey } from '../../base/storage/storedState';
import { ApolloClientProvider } from '../../data/clients/ApolloClientProvider';
import { commerceEndpoint } from '../../data/operationFactory';
import { i18n } from '../../i18n/localeSetup';
import { answerNext, failNext } from '../../platform/fake.web';
import { record } from '../../platform/record';
import { CountryProvider, useCountry } from '../../state/country';
import { useHomePage } from './useHomePage';

const widget = (widgetId: string) => ({
  __typename: widgetId.startsWith('wishes') ? 'HomeWidgetWishList' : 'HomeWidgetHero',
  widgetId,
});
const page = (...ids: string[]) =>
  JSON.stringify({ data: { getHomeWidgets: { homeWidgets: ids.map(widget) } } });
const maintenance = JSON.stringify({ errors: [null, { errorType: 'Maintenance' }] });

/** The page that the native shell fetches. Undefined while the server can't be reached. */
let delivered: string | undefined;
let questions: string[];

const Shop = ({ children }: { children: ReactNode }) => (
  <FeatureFlagsProvider>
    <ApolloClientProvider>
      <CountryProvider>{children}</CountryProvider>
    </ApolloClientProvider>
  </FeatureFlagsProvider>
);

const later = (milliseconds = 0) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

const open = async (firstPage: unknown) => {
  answerNext('quentaBridge.getFeatureFlags', {});
  answerNext('quentaBridge.getHomePage', firstPage);
  const { result, rerender } = renderHook(
    ({ isConnected }: { isConnected?: boolean }) => ({
      ...useHomePage(isConnected),
      ...useCountry(),
    }),
    { wrapper: Shop, initialProps: {} },
  );
  await later();
  return {
    shown: () => result.current.widgets?.map(({ widgetId }) => widgetId),
    updated: () => result.current.lastUpdateDate,
    isRefreshing: () => result.current.requestedRefreshes !== result.current.endedRefreshes,
    refresh: () => act(() => result.current.refresh()),
    changeCountry: (code: string) => act(() => result.current.changeCountry(code)),
    loseConnection: () => rerender({ isConnected: false }),
    regainConnection: () => rerender({ isConnected: true }),
  };
};

beforeEach(async () => {
  await persistStoredKey(ELocalStorageKey.COUNTRY, 'ca');
  jest.useFakeTimers({ now: 1000 });
  record.clear();
  delivered = undefined;
  questions = [];
  globalThis.fetch = async (address, options) => {
    if (String(address).startsWith('/shell/country')) return new Response('ca');
    const isShell = String(address).startsWith('/shell/home-page');
    if (!isShell) questions.push(String(options?.body));
    if (!isShell || delivered === undefined) throw new TypeError('Network request failed');
    return new Response(delivered);
  };
});
afterEach(() => jest.useRealTimers());

it('shows a new page after a refresh', async () => {
  const home = await open(page('a'));
  expect([home.shown(), home.updated()]).toEqual([['a'], 1000]);
  await later(500);
  delivered = page('b', 'c');
  home.refresh();
  expect(home.isRefreshing()).toBe(true);
  await later();
  expect([home.shown(), home.updated(), home.isRefreshing()]).toEqual([['b', 'c'], 1500, false]);
});

test.each([
  ['that is incomplete', '{"data":'],
  ['that is empty', ''],
  ['that reports a server error', '{"errors":[{"errorType":"Timeout"}]}'],
  ['with another structure', '{"data":{"getHomeWidgets":{"homeWidgets":"none"}}}'],
  ['that reports maintenance', maintenance],
])('ends the refresh after a response %s, and keeps the old page', async (_case, text) => {
  const home = await open(page('a'));
  await later(500);
  delivered = text;
  home.refresh();
  await later();
  expect([home.shown(), home.updated(), home.isRefreshing()]).toEqual([['a'], 1000, false]);
});

it('ends a refresh without a response after 15 seconds, or at once if the app is offline', async () => {
  const home = await open(page('a'));
  home.refresh();
  await later(14_000);
  expect(home.isRefreshing()).toBe(true);
  await later(1000);
  expect(home.isRefreshing()).toBe(false);

  home.refresh();
  home.loseConnection();
  await later();
  expect(home.isRefreshing()).toBe(false);
  home.refresh();
  await later();
  expect([home.shown(), home.isRefreshing()]).toEqual([['a'], false]);
});

it('waits while the shell has no page yet, and then requests it until it arrives', async () => {
  const home = await open(null);
  await later(14_000);
  expect(home.shown()).toBeUndefined();
  await later(5_000);
  expect(home.shown()).toEqual([]);
  delivered = page('a');
  await later(4_000);
  expect(home.shown()).toEqual(['a']);
});

it('shows an empty page at once if the shell has none and the app is offline', async () => {
  const home = await open(null);
  home.loseConnection();
  await later();
  expect(home.shown()).toEqual([]);
});

it('requests the first page again until it arrives', async () => {
  const home = await open('no page');
  await later(1000);
  expect(home.shown()).toEqual([]);
  delivered = page('a');
  await later(2000);
  expect(home.shown()).toEqual(['a']);
});

it('ignores a late page for the previous country, and requests the page for the new one until it arrives', async () => {
  const home = await open(page('dollars'));
  const fetchNow = globalThis.fetch;
  let answerLate = (_: Response) => {};
  globalThis.fetch = (address, options) =>
    String(address).startsWith('/shell/home-page')
      ? new Promise((resolve) => (answerLate = resolve))
      : fetchNow(address, options);
  home.changeCountry('jp');
  await later();
  globalThis.fetch = fetchNow;
  home.changeCountry('fr');
  await later();
  answerLate(new Response(page('yen')));
  await later(15_000);
  expect(home.shown()).toEqual(['dollars']);
  delivered = page('euros');
  await later(1000);
  expect(home.shown()).toEqual(['euros']);
});

it('requests the page in a new language again if it does not arrive in time', async () => {
  const asked = () => record.of('quentaBridge.refreshHomePage').length;
  const home = await open(page('winter'));
  await act(() => i18n.changeLanguage('fr'));
  const before = asked();
  await later(15_000);
  expect(asked()).toBe(before);
  await later(1000);
  expect(asked()).toBe(before + 1);
  expect(home.shown()).toEqual(['winter']);
  delivered = page('hiver');
  await later(2000);
  expect(home.shown()).toEqual(['hiver']);
  await later(600_000);
  expect(asked()).toBe(before + 2);
  await act(() => i18n.changeLanguage('en'));
});

it('refreshes the page when the connection returns, but only if the page is empty', async () => {
  const home = await open('no page');
  home.loseConnection();
  delivered = page('a');
  home.regainConnection();
  await later();
  expect(home.shown()).toEqual(['a']);
  home.loseConnection();
  home.regainConnection();
  await later();
  expect(record.of('quentaBridge.refreshHomePage')).toHaveLength(1);
});

it('hides the wishlist of the previous customer until a new page arrives', async () => {
  const home = await open(page('a', 'wishes of Ada'));
  expect(home.shown()).toEqual(['a', 'wishes of Ada']);
  act(() => commerceEndpoint.resetForNewCustomer());
  await later();
  expect(home.shown()).toEqual(['a']);

  // Ada is back, and gets a new page.
  delivered = page('b', 'wishes of Ada');
  home.refresh();
  await later();
  expect(home.shown()).toEqual(['b', 'wishes of Ada']);
});

it('requests the page again if the first response reports maintenance that is over', async () => {
  failNext('quentaBridge.getHomePage', [{ errorType: 'Maintenance' }]);
  delivered = maintenance;
  const home = await open(null);
  await later(1000);
  expect(record.of('quentaBridge.refreshHomePage')).toHaveLength(1);
  expect(questions.filter((question) => question.includes('GetMaintenanceStatus'))).toHaveLength(1);
  expect(home.shown()).toBeUndefined();
  // After 15 seconds, an empty page that can be pulled to refresh replaces the loading indicator.
  await later(14_000);
  expect(home.shown()).toEqual([]);

  delivered = page('a');
  home.refresh();
  await later();
  expect(home.shown()).toEqual(['a']);
  expect(record.of('quentaBridge.refreshHomePage')).toHaveLength(2);
});
