import type { ApolloClient } from '@apollo/client';

import { openTestShop } from '../../../local/testShop';
import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { persistStoredKey } from '../../base/storage/storedState';
import { answerNext, failNext } from '../../platform/fake.web';
import { record } from '../../platform/record';
import { remoteConfig } from '../../platform/remoteConfig';
import { switches } from '../../platform/switches.web';
import { GetAllCountriesDocument, GetProductDocument } from '../catalogue/generated';
import {
  GetMaintenanceStatusDocument,
  GetProductStockDocument,
  GetSearchSuggestionDocument,
  LoginDocument,
} from '../commerce/generated';
import { serverErrorsOf } from '../errors/serverErrors';
import { createCatalogueClient } from './catalogueClient';
import { setAppSyncClient } from './commerceClient';
import { createCache } from './createClient';
import { getClients } from './getClients';

const shop = openTestShop();
let catalogue: ApolloClient;
let commerce: ApolloClient;

beforeEach(() => {
  switches.set({ platform: 'ios', appVersion: '3.1.0' });
  catalogue = createCatalogueClient();
  setAppSyncClient(createCache('appSync'), ['getSearchSuggestion']);
  commerce = getClients().appSyncClient ?? catalogue;
});

const suggestions = (language = 'en') =>
  commerce.query({
    query: GetSearchSuggestionDocument,
    variables: { country: 'ca', language, gender: 'women' },
  });
const stock = () =>
  commerce.query({ query: GetProductStockDocument, variables: { productCode: 'AB-1' } });
const countries = () =>
  catalogue.query({ query: GetAllCountriesDocument, variables: { language: 'en' } });

const answeredSuggestions = {
  operation: 'getSearchSuggestion',
  data: { getSearchSuggestion: { brandsNames: [], categoryNames: [] } },
};

describe('a request that fails', () => {
  const lost = { noAnswer: true };

  test.each([
    { operation: 'getSearchSuggestion', ask: suggestions, failure: lost, tries: 2, count: 2 },
    {
      operation: 'getSearchSuggestion',
      ask: suggestions,
      failure: { status: 503 },
      tries: 2,
      count: 2,
    },
    { operation: 'getSearchSuggestion', ask: suggestions, failure: { status: 500 }, tries: 1 },
    { operation: 'getProductStock', ask: stock, failure: lost, tries: 1 },
    { operation: 'getAllCountries', ask: countries, failure: { status: 504 }, tries: 3, count: 3 },
    { operation: 'getAllCountries', ask: countries, failure: { status: 503 }, tries: 1 },
    { operation: 'getAllCountries', ask: countries, failure: lost, tries: 1 },
  ])(
    '$operation with $failure is sent $tries times and reported once',
    async ({ operation, ask, failure, tries, count }) => {
      await shop.answerNext({ operation, times: 0, ...failure });
      const message = failure === lost ? 'Network request failed' : expect.stringMatching('status');
      await expect(ask()).rejects.toMatchObject({ message });
      expect(await shop.requests(operation)).toHaveLength(tries);

      const [opened] = record.of('monitoring.startResource').map(([key]) => key);
      const [closed, ...others] = record.of('monitoring.stopResource');
      expect(closed?.slice(0, 3)).toEqual([opened, 0, 0]);
      expect(closed?.[3]).toEqual({
        'gql-operationName': operation,
        'gql-operationType': 'query',
        'gql-variables': expect.any(String),
        errors: [message],
        'network-error-count': count,
      });
      expect(others).toEqual([]);
    },
  );

  test('can succeed at the next attempt', async () => {
    await shop.answerNext({ operation: 'getSearchSuggestion', status: 504 }, answeredSuggestions);
    expect((await suggestions()).data?.getSearchSuggestion?.brandsNames).toEqual([]);
    expect(record.of('monitoring.stopResource')).toEqual([[expect.any(String), 200]]);
  });
});

test('a cancelled request is ended in monitoring', () => {
  catalogue.watchQuery({ query: GetAllCountriesDocument }).subscribe({}).unsubscribe();
  const [opened] = record.of('monitoring.startResource').map(([key]) => key);
  expect(record.of('monitoring.stopResource')).toEqual([[opened, 0]]);
});

test('a commerce request has headers for the session, the app and the private sales', async () => {
  await persistStoredKey(ELocalStorageKey.CUSTOMER_TOKEN, 'ada-token');
  await persistStoredKey(ELocalStorageKey.CUSTOMER_PRIVATE_SALE_TAGS, ['vip', 'early']);
  switches.set({ remoteConfig: { isHomePersonalizedEnabled: 'true' } });
  await shop.answerNext({ ...answeredSuggestions, times: 2 });
  await suggestions('en');
  failNext('remoteConfig.fetchAndActivate');
  failNext('authenticationBridge.getSessionToken');
  await suggestions('fr');

  const [first, second] = await shop.requests('getSearchSuggestion');
  const identity = {
    token: 'ada-token',
    saleseligibilitytags: 'vip,early',
    'apollographql-client-name': 'app-ios',
    'apollographql-client-version': '3.1.0',
    'x-request-id': expect.stringMatching(/./),
  };
  expect(first?.headers).toMatchObject({
    ...identity,
    'x-home-personalized-enabled': 'true',
    'x-brand-gender-category': 'false',
    'x-homepage-category-personalization-enabled': 'false',
  });
  expect(first?.headers).not.toHaveProperty('x-korvel-authorization');
  expect(second?.headers).toMatchObject(identity);
  expect(second?.headers).not.toHaveProperty('x-home-personalized-enabled');
});

test('requests that start together all wait for Remote Config', async () => {
  // Like Firebase on iOS: while one call fetches the values, any other returns at once.
  let isFetching = false;
  const { fetchAndActivate } = remoteConfig;
  const fetching = jest.spyOn(remoteConfig, 'fetchAndActivate').mockImplementation(async () => {
    if (isFetching) return;
    isFetching = true;
    await new Promise((resolve) => setTimeout(resolve, 50));
    await fetchAndActivate();
  });
  switches.set({ remoteConfig: { homepageCategoryPersonalizationEnabled: 'true' } });
  await shop.answerNext({ ...answeredSuggestions, times: 2 });
  await Promise.all([suggestions('en'), suggestions('fr')]);
  fetching.mockRestore();

  const sent = await shop.requests('getSearchSuggestion');
  expect(sent.map(({ headers }) => headers['x-homepage-category-personalization-enabled'])).toEqual(
    ['true', 'true'],
  );
});

test('requests are sent despite invalid header values, and without waiting long for Remote Config', async () => {
  await persistStoredKey(ELocalStorageKey.CUSTOMER_PRIVATE_SALE_TAGS, ['vip', 'プライベート']);
  switches.set({
    remoteConfig: {
      isHomePersonalizedEnabled: 'はい',
      homepageCategoryPersonalizationEnabled: '{}',
    },
  });
  await shop.answerNext({ ...answeredSuggestions, times: 3 });
  await suggestions('en');

  const silence = jest
    .spyOn(remoteConfig, 'fetchAndActivate')
    .mockReturnValue(new Promise(() => {}));
  answerNext('authenticationBridge.getSessionToken', new Promise(() => {}));
  await suggestions('fr');
  await suggestions('ja');
  silence.mockRestore();

  const [odd, slow, next] = await shop.requests('getSearchSuggestion');
  expect(odd?.headers).toMatchObject({
    saleseligibilitytags: 'vip',
    'x-home-personalized-enabled': 'false',
    'x-homepage-category-personalization-enabled': 'false',
  });
  expect(slow?.headers).not.toHaveProperty('x-home-personalized-enabled');
  expect(next?.headers).not.toHaveProperty('x-home-personalized-enabled');
});

test('null items are removed from lists', async () => {
  const name = (id: number) => ({ __typename: 'NamedId', id, name: `No. ${id}` });
  const edges = (...ids: (number | null)[]) => ids.map((id) => ({ node: id && { id } }));
  await shop.answerNext(
    {
      operation: 'getSearchSuggestion',
      data: { getSearchSuggestion: { brandsNames: [null, name(1), null], categoryNames: [null] } },
    },
    {
      operation: 'getAllCountries',
      data: { getAllCountries: [null, { edges: edges(1, null, 2) }] },
    },
  );
  expect((await suggestions()).data?.getSearchSuggestion).toMatchObject({
    brandsNames: [name(1)],
    categoryNames: [],
  });
  const { data } = await catalogue.query({
    query: GetAllCountriesDocument,
    variables: { language: 'en' },
    fetchPolicy: 'no-cache',
  });
  expect(data).toEqual({ getAllCountries: [{ edges: edges(1, 2) }] });
});

test('requests work even if monitoring throws errors', async () => {
  const write = jest.spyOn(record, 'add').mockImplementation(() => {
    throw new Error('Not started');
  });
  await shop.answerNext({ operation: 'getSearchSuggestion', status: 504 }, answeredSuggestions);
  expect((await suggestions()).data?.getSearchSuggestion?.brandsNames).toEqual([]);
  await shop.answerNext({ operation: 'getAllCountries', refusal: { message: 'No' } });
  await expect(countries()).rejects.toThrow('No');
  write.mockRestore();
});

test("the caller gets a server's error unchanged, and monitoring gets it without personal data", async () => {
  const credentials = { email: 'ada@korvel.test', password: 'open sesame' };
  await persistStoredKey(ELocalStorageKey.CUSTOMER_TOKEN, 'ada-token');
  await shop.answerNext({
    operation: 'login',
    refusal: {
      message: 'Validation error: "open sesame" of ada-token does not open ADA@korvel.test',
      errorType: 'NotFound',
      errorInfo: { customer: { email: 'ada@korvel.test', firstName: 'Ada' }, code: 17 },
    },
  });
  const failure = await commerce
    .mutate({ mutation: LoginDocument, variables: credentials })
    .catch((error: unknown) => error);
  expect(serverErrorsOf(failure)).toMatchObject([
    { errorType: 'NotFound', errorInfo: { customer: { firstName: 'Ada' } } },
  ]);

  expect(record.of('monitoring.stopResource')).toEqual([[expect.any(String), 200]]);

  await shop.answerNext({ operation: 'login', noAnswer: true });
  await expect(
    commerce.mutate({ mutation: LoginDocument, variables: credentials }),
  ).rejects.toThrow('Network request failed');

  const [refusalLog] = record.of('monitoring.log');
  expect(refusalLog).toMatchObject([
    'error',
    expect.stringContaining('"code":17'),
    { gqlendpoint: 'do-radavuru', errorType: 'NotFound', reqId: expect.stringMatching(/./) },
  ]);
  expect(record.of('monitoring.stopResource').at(-1)?.[3]).toMatchObject({
    'gql-variables': '{"email":"~~~~~","password":"~~~~~"}',
  });
  expect(JSON.stringify(record.all())).not.toMatch(/\bada|sesame/i);
});

test.each([
  [{ timeInterval: 30 }, 30],
  [{ timeInterval: 0 }, 10],
  [undefined, 10],
])(
  'after a maintenance error with %j, the status is checked every %d seconds',
  async (data, timeInterval) => {
    const refusal = { message: 'Down for maintenance', errorType: 'Maintenance', data };
    await shop.answerNext({ operation: '*', times: 2, refusal });
    await expect(stock()).rejects.toThrow('Down for maintenance');
    await expect(countries()).rejects.toThrow('Down for maintenance');
    const cached = ({ cache }: ApolloClient) =>
      cache.readQuery({ query: GetMaintenanceStatusDocument })?.getMaintenanceStatus;
    expect(cached(commerce)).toMatchObject({ status: true, timeInterval });
    expect(cached(catalogue)).toBeUndefined();
  },
);

test('a product is reported to analytics before its page gets the response, even if reporting fails', async () => {
  const websiteUrlTranslations = {
    men: 'men',
    women: 'women',
    everythingElse: 'everything-else',
    product: 'product',
  };
  const product = () =>
    catalogue.query({
      query: GetProductDocument,
      variables: { id: '1', country: 'ca', websiteUrlTranslations },
      fetchPolicy: 'no-cache',
    });
  const views = () => record.of('firebaseAnalytics.logEvent').map(([name]) => name);
  await shop.answerNext({ operation: 'getProduct', times: 2, data: { product: { id: '1' } } });
  failNext('keyValueStore.getItem');
  await expect(product()).resolves.toMatchObject({ data: { product: { id: '1' } } });
  expect(views()).toEqual([]);
  await product();
  expect(views()).toEqual(['pdp_viewed']);
});
