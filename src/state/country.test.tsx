import { act, render, screen, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';

import { FeatureFlagsProvider } from '../base/settings/featureFlags';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { loadStoredKey, persistStoredKey } from '../base/storage/storedState';
import { answerNext, failing, failNext } from '../platform/fake.web';
import { keyValueStore } from '../platform/keyValueStore';
import { record } from '../platform/record';
import { CountryProvider, useCountry, type CountryState } from './country';

let state: CountryState;

function Contents() {
  const current = useCountry();
  useEffect(() => {
    state = current;
  });
  return <Text>{current.country}</Text>;
}

const start = () =>
  render(
    <FeatureFlagsProvider>
      <CountryProvider>
        <Contents />
      </CountryProvider>
    </FeatureFlagsProvider>,
  );

const reportedCountries = () =>
  record
    .of('firebaseAnalytics.setUserProperty')
    .flatMap(([name, value]) => (name === 'country' ? [value] : []));

beforeEach(async () => {
  await keyValueStore.clear();
  record.clear();
});

test.each([
  ['FR', 'fr', 'FR', 'fr'],
  // The country is unknown, so it isn't stored, and the next start asks again.
  ['XX', 'ca', 'ca', null],
  ['', 'ca', 'ca', null],
])('a first start in "%s" uses %s', async (browsing, country, browsingCountry, stored) => {
  answerNext('quentaBridge.getBrowsingCountryCode', browsing);
  start();
  expect(screen.toJSON()).toBeNull();
  await waitFor(() => expect(screen.getByText(country)).toBeOnTheScreen());
  expect(state.browsingCountry).toBe(browsingCountry);
  expect(await loadStoredKey(ELocalStorageKey.COUNTRY)).toBe(stored);
  expect(record.of('quentaBridge.updateIdentity')).toEqual([[undefined, browsingCountry]]);
  expect(record.of('quentaBridge.refreshHomePage')).toHaveLength(1);
  expect(reportedCountries()).toEqual([null, country.toUpperCase()]);
});

test.each([
  ['FR', 'fr'],
  ['', 'ca'],
])('in "%s", a stored country that is read late replaces %s', async (from, to) => {
  await persistStoredKey(ELocalStorageKey.COUNTRY, 'jp');
  jest.useFakeTimers();
  failing('keyValueStore.getItem');
  answerNext('quentaBridge.getBrowsingCountryCode', from);
  start();
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(screen.getByText(to)).toBeOnTheScreen();

  failing('keyValueStore.getItem', false);
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(screen.getByText('jp')).toBeOnTheScreen();
  expect(record.of('quentaBridge.updateIdentity').map(([, country]) => country)).toEqual([
    from || to,
    'jp',
  ]);
  jest.useRealTimers();
  expect(await loadStoredKey(ELocalStorageKey.COUNTRY)).toBe('jp');
});

test('the app uses Canada if neither the store nor the native side knows the country', async () => {
  await persistStoredKey(ELocalStorageKey.COUNTRY, 'xx');
  jest.useFakeTimers();
  failing('quentaBridge.getBrowsingCountryCode');
  start();
  await act(() => jest.advanceTimersByTimeAsync(4000));
  expect(screen.getByText('ca')).toBeOnTheScreen();
  failing('quentaBridge.getBrowsingCountryCode', false);
  jest.useRealTimers();
});

test('a first start requests the country again after an error', async () => {
  jest.useFakeTimers();
  failNext('quentaBridge.getBrowsingCountryCode');
  answerNext('quentaBridge.getBrowsingCountryCode', 'FR');
  start();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.getByText('fr')).toBeOnTheScreen();
  jest.useRealTimers();
});

test('a first start uses Canada if the native side never answers', async () => {
  jest.useFakeTimers();
  answerNext('quentaBridge.getBrowsingCountryCode', new Promise(() => {}));
  start();
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(screen.getByText('ca')).toBeOnTheScreen();
  jest.useRealTimers();
});

test('a later start uses the stored country at once, and the country can be changed', async () => {
  await persistStoredKey(ELocalStorageKey.COUNTRY, 'jp');
  answerNext('quentaBridge.getBrowsingCountryCode', new Promise(() => {}));
  start();
  await waitFor(() => expect(screen.getByText('jp')).toBeOnTheScreen());
  await act(async () => state.changeCountry('DE'));
  expect(state.country).toBe('de');
  expect(reportedCountries().at(-1)).toBe('DE');
});
