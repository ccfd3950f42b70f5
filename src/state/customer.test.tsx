import { act, renderHook, waitFor } from '@testing-library/react-native';

import { createSessionToken } from '../../local/commerce/sessionToken';
import { openTestShop, storeLogin } from '../../local/testShop';
import { ENativeEvent } from '../base/nativeEventNames';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { loadStoredKey, persistStoredKey } from '../base/storage/storedState';
import { GetCustomerDocument } from '../data/commerce/generated';
import { useGetPaymentMethodsQuery, useGetWishListQuery } from '../data/commerce/operations';
import { commerceEndpoint } from '../data/operationFactory';
import { answerNext } from '../platform/fake.web';
import { nativeEvents } from '../platform/nativeEvents';
import { record } from '../platform/record';
import { switches } from '../platform/switches.web';
import { session } from '../session/session';
import { NotificationsKey } from '../ui/toasts/notificationChannels';
import { useNotification } from '../ui/toasts/notifications';
import { useCustomer } from './customer';
import { useStorage } from './storage';
import { TestProviders } from './testProviders';

const shop = openTestShop();

beforeEach(async () => {
  session.logout();
  await persistStoredKey(ELocalStorageKey.CART_TOKEN, 'cart-1');
});

const start = async () => {
  const { result } = renderHook(
    () => ({ ...useCustomer(), ...useStorage(), ...useNotification() }),
    { wrapper: TestProviders },
  );
  await waitFor(() => expect(result.current?.isCustomerIdHydrated).toBe(true));
  return result;
};

type State = Awaited<ReturnType<typeof start>>;

const ada = { customerId: '123', email: 'ada@korvel.example', token: 'ada-token' };

const customerAnswer = (salesEligibilityTags: string[] | null, email = ada.email) => ({
  operation: 'getCustomer',
  times: 0,
  data: { getCustomer: { salesEligibilityTags, email, listAddress: null } },
});

const logIn = async (state: State, loginData = ada) => {
  act(() => state.current.setLoginData(loginData));
  await waitFor(() => expect(state.current.listAddress).toBeNull());
};

const property = (wanted: string) =>
  record
    .of('firebaseAnalytics.setUserProperty')
    .flatMap(([name, value]) => (name === wanted ? [value] : []));
const refreshes = () => record.of('quentaBridge.refreshHomePage').length;

test('a login is stored and reported, and a logout deletes the stored data', async () => {
  await shop.answerNext(customerAnswer(['vip', 'early']));
  const state = await start();
  expect(state.current.isLoggedIn).toBe(false);

  await logIn(state);
  expect(state.current).toMatchObject({ customerId: 123, isLoggedIn: true, email: ada.email });
  expect(session.currentToken()).toBe('ada-token');
  expect(record.of('quentaBridge.updateIdentity').at(-1)).toEqual(['123', undefined]);
  await waitFor(() => expect(state.current.customerPrivateSaleTags).toEqual(['vip', 'early']));
  expect(property('customer_tags')).toEqual(['vip,early']);
  // Once for the login, and once for the private sales.
  expect(refreshes()).toBe(2);

  act(() => state.current.setUserCredentials({ email: ada.email, password: 'p' }));
  await shop.answerNext({ operation: 'logout', data: { doLogout: true } });
  const refreshesBefore = refreshes();
  act(() => void state.current.addNotification(NotificationsKey.PDP, { message: 'Not added' }));
  await act(() => state.current.handleLogout());

  expect(state.current).toMatchObject({
    notifications: { [NotificationsKey.PDP]: [] },
    customerId: null,
    isLoggedIn: false,
    email: null,
    customerPrivateSaleTags: [],
    cartToken: '',
  });
  const left = await Promise.all(
    (
      [
        ELocalStorageKey.CUSTOMER_TOKEN,
        ELocalStorageKey.USER_CREDENTIALS,
        ELocalStorageKey.CUSTOMER_ID,
        ELocalStorageKey.CART_TOKEN,
      ] as const
    ).map((key) => loadStoredKey(key)),
  );
  expect(left).toEqual([null, null, null, null]);
  expect(await loadStoredKey(ELocalStorageKey.RECENT_SEARCH)).toEqual([]);
  expect(await shop.requests('logout')).toMatchObject([{ variables: { token: 'ada-token' } }]);
  expect(property('customer_tags').at(-1)).toBe('');
  expect(refreshes()).toBe(refreshesBefore + 2);
});

test('the customer is logged out even if the server does not answer', async () => {
  await shop.answerNext(customerAnswer([]));
  const state = await start();
  await logIn(state);
  await shop.answerNext({ operation: 'logout', noAnswer: true });
  await act(() => state.current.handleLogout());
  expect(state.current.isLoggedIn).toBe(false);
});

test('the logout of a guest sends no request', async () => {
  const state = await start();
  await act(() => state.current.handleLogout());
  expect(await shop.requests('logout')).toEqual([]);
});

test('private-sale tags are reported only after a change, and missing tags count as none', async () => {
  await persistStoredKey(ELocalStorageKey.CUSTOMER_ID, 123);
  await persistStoredKey(ELocalStorageKey.CUSTOMER_PRIVATE_SALE_TAGS, ['vip']);
  await shop.answerNext(customerAnswer(['vip']));
  const state = await start();
  await waitFor(() => expect(state.current.listAddress).toBeNull());
  expect(property('customer_tags')).toEqual([]);

  await shop.reset();
  await shop.answerNext(customerAnswer(null));
  // Without a logout, the first customer's tags end here.
  await logIn(state, { ...ada, customerId: '124' });
  await waitFor(() => expect(property('customer_tags')).toEqual(['', null]));
  expect(state.current.customerPrivateSaleTags).toEqual([]);
});

test('addresses from a later request are shown while the first one is running, and stay if it fails', async () => {
  const requests = async () => (await shop.requests('getCustomer')).length;
  await storeLogin('mina@korvel.example');
  await shop.answerNext({ operation: 'getCustomer', held: 'request', noAnswer: true });
  const state = await start();
  await waitFor(async () => expect(await requests()).toBe(1));

  await commerceEndpoint.client?.query({
    query: GetCustomerDocument,
    variables: { customerId: 1001 },
    fetchPolicy: 'network-only',
    context: { queryDeduplication: false },
  });
  const known = { loading: false, listAddress: { collection: { length: 3 } } };
  await waitFor(() => expect(state.current).toMatchObject(known));

  // The retry is held, so that it can't bring the addresses back.
  await shop.answerNext({ operation: 'getCustomer', held: 'request' });
  await shop.release();
  await waitFor(async () => expect(await requests()).toBe(3), { timeout: 5000 });
  expect(state.current).toMatchObject(known);
  await shop.release();
  await waitFor(() => expect(state.current.customerPrivateSaleTags).toHaveLength(2));
});

/** Starts with a query for prices and one without. */
const startWithPrices = async () => {
  const { result } = renderHook(
    () => {
      const customer = useCustomer();
      const customerId = customer.customerId ?? 0;
      const variables = { country: 'ca', languageCode: 'en', customerId };
      useGetWishListQuery({ variables, skip: !customerId });
      useGetPaymentMethodsQuery({ variables: { country: 'ca' } });
      return customer;
    },
    { wrapper: TestProviders },
  );
  await waitFor(() => expect(result.current?.isCustomerIdHydrated).toBe(true));
  return result;
};
const invitations = async (operation: string) =>
  (await shop.requests(operation)).map(({ headers }) => headers.saleseligibilitytags);

test('after a login with private sales, only prices are fetched again', async () => {
  const state = await startWithPrices();
  await waitFor(async () => expect(await invitations('GetPaymentMethods')).toHaveLength(1));

  const { token } = createSessionToken(1001, 'mina@korvel.example', Date.now());
  act(() => state.current.setLoginData({ customerId: '1001', email: 'mina', token }));
  await waitFor(async () =>
    expect(await invitations('GetWishList')).toEqual([undefined, 'atelier-preview,winter-private']),
  );
  expect(await invitations('GetPaymentMethods')).toEqual([undefined, undefined]);
});

test('prices are not fetched again while the private-sale tags are missing', async () => {
  await persistStoredKey(ELocalStorageKey.CUSTOMER_ID, 123);
  await shop.answerNext({ operation: 'GetWishList', times: 0, data: { getWishList: null } });
  await shop.answerNext({ ...customerAnswer(null), times: 2 });
  await shop.answerNext(customerAnswer(['vip']));
  await startWithPrices();
  await waitFor(async () => expect(await invitations('GetWishList')).toEqual([undefined]));
  await waitFor(() => expect(refreshes()).toBe(1));

  const fetchCustomer = () => act(async () => nativeEvents.emit(ENativeEvent.SESSION_RENEW));
  await fetchCustomer();
  await waitFor(() => expect(refreshes()).toBe(2));
  await fetchCustomer();
  await waitFor(async () => expect(await invitations('GetWishList')).toContain('vip'));
  expect(await invitations('GetWishList')).toEqual([undefined, 'vip']);
});

test.each([
  ['an empty e-mail is kept', false, ''],
  ['an empty e-mail is replaced by the one from the server', true, ada.email],
])('%s with the flag %s', async (_, isMobileEmptyEmailFixEnabled, email) => {
  answerNext('quentaBridge.getFeatureFlags', { isMobileEmptyEmailFixEnabled });
  await persistStoredKey(ELocalStorageKey.CUSTOMER_ID, 123);
  await shop.answerNext(customerAnswer(['vip']));
  const state = await start();
  await waitFor(() => expect(state.current.customerPrivateSaleTags).toEqual(['vip']));
  expect(state.current.email).toBe(email);
});

test('the customer is reported to the engagement platform as soon as its flag arrives', async () => {
  await persistStoredKey(ELocalStorageKey.CUSTOMER_ID, 123);
  await persistStoredKey(ELocalStorageKey.CUSTOMER_EMAIL, ada.email);
  await shop.answerNext(customerAnswer([]));
  const state = await start();
  await waitFor(() => expect(state.current.email).toBe(ada.email));
  expect(record.of('engagementPlatform.changeUser')).toEqual([]);

  answerNext('quentaBridge.getFeatureFlags', { isBrazeEnabled: true });
  act(() => switches.set({ flags: {} }));
  await waitFor(() => expect(record.of('engagementPlatform.changeUser')).toEqual([['123']]));
  expect(record.of('engagementPlatform.setEmail')).toEqual([[ada.email]]);
  expect(record.of('engagementPlatform.setCountry')).toEqual([['ca']]);
});

describe('an expired session', () => {
  const expire = (token?: string) =>
    act(async () => nativeEvents.emit(ENativeEvent.SESSION_EXPIRED, token));

  test.each([
    [
      'of the current customer causes a logout',
      'ada-token',
      { customerId: null, cartToken: '', toasts: 1, logouts: 1 },
    ],
    [
      'of an earlier login is ignored',
      'old-token',
      { customerId: 123, cartToken: 'cart-1', toasts: 0, logouts: 0 },
    ],
  ])('%s', async (_, token, expected) => {
    await shop.answerNext(customerAnswer([]));
    const state = await start();
    await logIn(state);
    await expire(token);
    await waitFor(async () => {
      const { customerId, cartToken, notifications } = state.current;
      const toasts = notifications.global?.length ?? 0;
      const logouts = (await shop.requests('logout')).length;
      expect({ customerId, cartToken, toasts, logouts }).toEqual(expected);
    });
  });

  test('is ignored for a guest, and the bag is kept', async () => {
    const state = await start();
    await expire();
    expect(state.current).toMatchObject({ customerId: 0, cartToken: 'cart-1', notifications: {} });
  });
});
