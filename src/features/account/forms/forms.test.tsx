import { renderHook, waitFor } from '@testing-library/react-native/pure';

import { openTestShop } from '../../../../local/testShop';
import { ENativeEvent } from '../../../base/nativeEventNames';
import { settings } from '../../../base/settings/settings';
import { ELocalStorageKey } from '../../../base/storage/storageKeys';
import { loadStoredKey, persistStoredKey } from '../../../base/storage/storedState';
import { useConnection } from '../../../base/useConnection';
import { nativeEvents } from '../../../platform/nativeEvents';
import { useCustomer } from '../../../state/customer';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';
import { useLoginForm } from '../login/useLoginForm';
import { useRegisterForm } from '../register/useRegisterForm';
import { createTestScreen } from './testForms';

// Answers arrive when the shop sends them, not when a test says so.
Reflect.set(globalThis, 'IS_REACT_ACT_ENVIRONMENT', false);

let shop: Awaited<ReturnType<typeof openTestShop>>;
beforeAll(async () => {
  shop = await openTestShop();
  settings.appSyncApiUrl = shop.commerceUrl;
  settings.halcyraApiUrl = shop.catalogueUrl;
  await persistStoredKey(ELocalStorageKey.COUNTRY, 'ca');
});
afterAll(() => shop.close());

const open = async <Form extends object>(useForm: () => Form) => {
  const onLoginRegisterSuccess = jest.fn();
  const { Screen, navigation } = createTestScreen({ onLoginRegisterSuccess });
  const { result, unmount } = renderHook(
    () => ({
      form: useForm(),
      isConnected: useConnection(),
      customer: useCustomer(),
      words: (useNotification().notifications[NotificationsKey.LOGIN_REGISTER_ERRORS] ?? []).map(
        ({ message }) => message,
      ),
    }),
    { wrapper: Screen },
  );
  await waitFor(() => expect(result.current?.isConnected).toBe(true));
  const expectWords = (...words: string[]) =>
    waitFor(() => expect(result.current.words).toEqual(words));
  return { result, unmount, navigation, onLoginRegisterSuccess, expectWords };
};

const storedCredentials = () => loadStoredKey(ELocalStorageKey.USER_CREDENTIALS);
const wentWrong = 'Something went wrong. Try again.';

test('a login counts with an account in its answer only, and goes on where it was asked for', async () => {
  const { result, unmount, expectWords, ...screen } = await open(() => useLoginForm({}));
  const mina = { email: 'mina@korvel.example', password: 'Mina-2026' };
  const logIn = (password = mina.password) =>
    result.current.form.handleSubmit({ ...mina, password });

  await shop.answerNext({ operation: 'login', data: { doLogin: null } });
  logIn();
  await expectWords(wentWrong);
  logIn('not hers');
  await expectWords('Email and password entered do not match an existing account.');
  expect(result.current.customer.isLoggedIn).toBe(false);
  expect(await storedCredentials()).toBeFalsy();
  expect(screen.navigation.goBack).not.toHaveBeenCalled();

  // A second tap is quicker than the cover over the form.
  await shop.answerNext({ operation: 'login', held: 'request' });
  logIn();
  logIn();
  // What the last attempt was told is over.
  await expectWords();
  await shop.release();
  await waitFor(() => expect(screen.onLoginRegisterSuccess).toHaveBeenCalledTimes(1));
  expect(screen.onLoginRegisterSuccess.mock.lastCall).toMatchObject([{ customerId: '1001' }]);
  expect(screen.navigation.goBack).toHaveBeenCalledTimes(1);
  expect(await storedCredentials()).toEqual(mina);
  expect(await shop.requests('login')).toHaveLength(3);
  await result.current.customer.handleLogout();
  unmount();
});

test('an account is made of what was submitted last, and the same refusal is told once', async () => {
  const { result, unmount, expectWords, navigation } = await open(() => useRegisterForm({}));
  const first = { email: 'ines@korvel.example', password: 'secret1', gender: 'none' };
  const register = (values = first) => result.current.form.handleSubmit(values);
  const attempts = async () => (await shop.requests('register')).length;
  const tooMany = { message: 'Slow down', errorType: 'TooManyRequests' };

  await shop.answerNext({ operation: 'register', times: 2, refusal: tooMany });
  register();
  await expectWords(wentWrong);
  register();
  await waitFor(async () => expect(await attempts()).toBe(2));
  await waitFor(() => expect(result.current.form.loading).toBe(false));
  await expectWords(wentWrong);

  register({ ...first, email: 'mina@korvel.example' });
  await expectWords('This email address is already registered.');

  // The consent form has no values of its own.
  const last = { ...first, gender: 'men' };
  await shop.answerNext({ operation: 'register', refusal: tooMany });
  register(last);
  await expectWords(wentWrong);
  // The shop makes the account, and its word on it is lost.
  await shop.answerNext({ operation: 'register', done: true, noAnswer: true });
  nativeEvents.emit(ENativeEvent.ACCEPT_CONSENT_FORM);
  await waitFor(() => expect(result.current.customer.isLoggedIn).toBe(true));
  expect((await shop.requests('register')).at(-1)?.variables).toEqual({
    ...last,
    confirmPassword: last.password,
    languageCode: 'EN',
    countryCode: 'ca',
  });
  await waitFor(() => expect(navigation.goBack).toHaveBeenCalledTimes(1));
  unmount();
});
