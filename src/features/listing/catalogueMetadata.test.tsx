import { act, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Text } from 'react-native';

import { Gender } from '../../base/enums';
import { FeatureFlagsProvider } from '../../base/settings/featureFlags';
import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { persistStoredKey } from '../../base/storage/storedState';
import { catalogueMetadata } from '../../platform/catalogueMetadata';
import { answerNext, failNext, forgetNextAnswers } from '../../platform/fake.web';
import { keyValueStore } from '../../platform/keyValueStore';
import { record } from '../../platform/record';
import { switches } from '../../platform/switches.web';
import { CountryProvider, useCountry } from '../../state/country';
import { reportPicture } from '../home/firstPicture';
import { AllCategoriesAndBrandsProvider, useAllCategoriesAndBrands } from './catalogueMetadata';

const namesOf = (name: string) => ({ women: [{ id: 1, name, seoKeyword: { en: 'acme' } }] });
const metadataOf = (name: string) => ({ brands: namesOf(name), categories: {} });
const facetsOf = (key: string) =>
  JSON.stringify({ data: { getFilters: { metadata: { colors: [{ key, productCount: 1 }] } } } });
const rawOf = (key: string) => ({
  men: facetsOf(key),
  women: facetsOf(key),
  everythingElse: facetsOf(key),
});

/** The answer of the native shell's server. Undefined means that there is no connection. */
let refreshed: { metadata: ReturnType<typeof metadataOf>; raw: object } | undefined;

beforeEach(async () => {
  refreshed = undefined;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    if (!refreshed) throw new Error('No connection');
    const { metadata, raw } = refreshed;
    const parts = { brands: metadata.brands, categories: metadata.categories, facets: raw };
    const part = Object.entries(parts).find(([name]) => String(address).includes(name))?.[1];
    return new Response(JSON.stringify(part));
  });
  forgetNextAnswers();
  switches.set({ offline: false });
  await keyValueStore.clear();
  await persistStoredKey(ELocalStorageKey.COUNTRY, 'ca');
  record.clear();
});
afterEach(() => jest.restoreAllMocks());

const providers = ({ children }: { children: ReactNode }) => (
  <FeatureFlagsProvider>
    <CountryProvider>
      <AllCategoriesAndBrandsProvider>{children}</AllCategoriesAndBrandsProvider>
    </CountryProvider>
  </FeatureFlagsProvider>
);

const start = async () => {
  const { result } = renderHook(
    () => ({ catalogue: useAllCategoriesAndBrands(), place: useCountry() }),
    { wrapper: providers },
  );
  await waitFor(() => expect(result.current).toBeDefined());
  return {
    brand: () => result.current.catalogue.allCategoriesAndBrands?.brands.women?.[0]?.name,
    colour: (gender: Gender) =>
      result.current.catalogue.allCategoriesAndBrandsFacets(gender)?.colors?.[0]?.key,
    changeCountry: (country: string) =>
      act(async () => result.current.place.changeCountry(country)),
  };
};

const refreshes = () => record.of('catalogueMetadata.updateMetadata');
const reconnect = async () => {
  await act(async () => switches.set({ offline: true }));
  await act(async () => switches.set({ offline: false }));
};

test('an initial value that arrives after a refreshed one is ignored', async () => {
  let answer = (_records: [unknown, unknown]) => {};
  const late = new Promise<[unknown, unknown]>((resolve) => {
    answer = resolve;
  });
  answerNext(
    'catalogueMetadata.initialMetadata',
    late.then(([metadata]) => metadata),
  );
  answerNext(
    'catalogueMetadata.initialRawMetadata',
    late.then(([, raw]) => raw),
  );
  refreshed = { metadata: metadataOf('Acme'), raw: rawOf('navy') };
  const catalogue = await start();
  await waitFor(() => expect(catalogue.colour(Gender.EverythingElse)).toBe('navy'));

  await act(async () => answer([metadataOf('Old'), rawOf('old')]));
  expect(catalogue.brand()).toBe('Acme');
  expect(catalogue.colour(Gender.Men)).toBe('navy');
});

test('facets that cannot be parsed leave their department and the next ones unchanged', async () => {
  answerNext('catalogueMetadata.initialMetadata', metadataOf('Acme'));
  answerNext('catalogueMetadata.initialRawMetadata', rawOf('black'));
  const catalogue = await start();
  await waitFor(() => expect(catalogue.colour(Gender.Men)).toBe('black'));

  refreshed = { metadata: metadataOf('Acme'), raw: { ...rawOf('navy'), women: '<html>' } };
  act(() => catalogueMetadata.updateMetadata('en', 'ca'));
  await waitFor(() => expect(catalogue.colour(Gender.Men)).toBe('navy'));
  expect(catalogue.colour(Gender.Women)).toBe('black');
  expect(catalogue.colour(Gender.EverythingElse)).toBe('black');
  expect(
    record
      .of('monitoring.log')
      .filter(([, message]) => String(message).startsWith('Cannot parse facets')),
  ).toHaveLength(1);
});

test('when the connection returns, only missing data is requested', async () => {
  failNext('catalogueMetadata.initialMetadata');
  answerNext('catalogueMetadata.initialRawMetadata', rawOf('black'));
  const catalogue = await start();
  await waitFor(() => expect(refreshes()).toEqual([['en', 'ca']]));

  refreshed = { metadata: metadataOf('Acme'), raw: rawOf('black') };
  await reconnect();
  await waitFor(() => expect(catalogue.brand()).toBe('Acme'));
  expect(refreshes()).toHaveLength(2);
  await reconnect();
  expect(refreshes()).toHaveLength(2);
});

test('names for another country count as missing, and are requested again', async () => {
  refreshed = { metadata: metadataOf('Acme'), raw: rawOf('black') };
  const catalogue = await start();
  await waitFor(() => expect(catalogue.brand()).toBe('Acme'));

  refreshed = undefined;
  await catalogue.changeCountry('fr');
  refreshed = { metadata: metadataOf('Acmé'), raw: rawOf('noir') };
  await reconnect();
  await waitFor(() => expect(catalogue.brand()).toBe('Acmé'));
  expect(refreshes().at(-1)).toEqual(['en', 'fr']);
});

test('a failed first request is repeated, although the shell reports no error', async () => {
  failNext('catalogueMetadata.initialMetadata');
  jest.useFakeTimers();
  try {
    const catalogue = await start();
    await waitFor(() => expect(refreshes()).toHaveLength(1));
    refreshed = { metadata: metadataOf('Acme'), raw: rawOf('black') };
    await act(() => jest.advanceTimersByTimeAsync(5000));
    expect(catalogue.brand()).toBe('Acme');
    await act(() => jest.advanceTimersByTimeAsync(600_000));
    expect(refreshes()).toHaveLength(2);
  } finally {
    jest.useRealTimers();
  }
});

test('if no screen needs the catalogue, it is requested after the first picture of the home page', async () => {
  render(<Text>Home</Text>, { wrapper: providers });
  await screen.findByText('Home');
  expect(refreshes()).toEqual([]);
  act(reportPicture);
  await waitFor(() => expect(refreshes()).toEqual([['en', 'ca']]));
});
