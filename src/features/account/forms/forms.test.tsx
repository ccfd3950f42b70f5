import { renderHook, waitFor } from '@testing-library/react-native/pure';

import { openTestShop, storeLogin } from '../../../../local/testShop';
import { ENativeEvent } from '../../../base/nativeEventNames';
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
import { useResetPassword } from './useResetPassword';

const shop = openTestShop();

const open = async <Form extends object>(useForm: () => Form) => {
  const onLoginRegisterSuccess = jest.fn();
  const { Screen, navigation } = createTestScreen({ onLoginRegisterSuccess });
  const { result, unmount } = renderHook(
    () => ({
      form: useForm(),
      isConnected: useConnection(),
      customer: useCustomer(),
      messages: (useNotification().notifications[NotificationsKey.LOGIN_REGISTER_ERRORS] ?? []).map(
        ({ message }) => message,
      ),
    }),
    { wrapper: Screen },
  );
  await waitFor(() => expect(result.current?.isConnected).toBe(true));
  const expectMessages = (...messages: string[]) =>
    waitFor(() => expect(result.current.messages).toEqual(messages));
  return { result, unmount, navigation, onLoginRegisterSuccess, expectMessages };
};

const mina = { email: 'mina@korvel.example', password: 'Mina-2026' };
const storedCredentials = () => loadStoredKey(ELocalStorageKey.USER_CREDENTIALS);
const wentWrong = 'Something went wrong. Try again.';

test('a login succeeds only if the answer has an account, and then closes the screen once', async () => {
  const { result, unmount, expectMessages, ...screen } = await open(() => useLoginForm({}));
  const logIn = (password = mina.password) =>
    void result.current.form.handleSubmit({ ...mina, password });

  await shop.answerNext({ operation: 'login', data: { doLogin: null } });
  logIn();
  await expectMessages(wentWrong);
  logIn('not hers');
  await expectMessages('Email and password entered do not match an existing account.');
  expect(result.current.customer.isLoggedIn).toBe(false);
  expect(await storedCredentials()).toBeFalsy();
  expect(screen.navigation.goBack).not.toHaveBeenCalled();

  // A double tap, before the loading overlay appears.
  await shop.answerNext({ operation: 'login', held: 'request' });
  logIn();
  logIn();
  // The message about the last attempt is gone.
  await expectMessages();
  await shop.release();
  await waitFor(() => expect(screen.onLoginRegisterSuccess).toHaveBeenCalledTimes(1));
  expect(screen.onLoginRegisterSuccess.mock.lastCall).toMatchObject([{ customerId: '1001' }]);
  expect(screen.navigation.goBack).toHaveBeenCalledTimes(1);
  expect(await storedCredentials()).toEqual(mina);
  expect(await shop.requests('login')).toHaveLength(3);
  await result.current.customer.handleLogout();
  unmount();
});

test('an account is created from the last submitted values, and a repeated error is shown once', async () => {
  const { result, unmount, expectMessages, navigation, onLoginRegisterSuccess } = await open(() =>
    useRegisterForm({}),
  );
  const first = { email: 'ines@korvel.example', password: 'secret1', gender: 'none' };
  const register = (values = first) => void result.current.form.handleSubmit(values);
  const attempts = async () => (await shop.requests('register')).length;
  const tooMany = { message: 'Slow down', errorType: 'TooManyRequests' };

  await shop.answerNext({ operation: 'register', times: 2, refusal: tooMany });
  register();
  await expectMessages(wentWrong);
  register();
  await waitFor(async () => expect(await attempts()).toBe(2));
  await waitFor(() => expect(result.current.form.loading).toBe(false));
  await expectMessages(wentWrong);

  register({ ...first, email: 'mina@korvel.example' });
  await expectMessages('This email address is already registered.');
  expect(navigation.setParams).toHaveBeenCalledWith({ email: 'mina@korvel.example' });

  // After the customer's consent, the app sends the values that were submitted last.
  const last = { ...first, gender: 'men' };
  await shop.answerNext({ operation: 'register', refusal: tooMany });
  register(last);
  await expectMessages(wentWrong);
  // The shop creates the account, but its answer is lost.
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
  expect(await storedCredentials()).toEqual({ email: last.email, password: last.password });
  expect(onLoginRegisterSuccess).toHaveBeenCalledTimes(1);
  unmount();
});

/** Opens the forms as a reset link does: its customer is still logged in. */
const openLoggedIn = async () => {
  await storeLogin(mina.email);
  await persistStoredKey(ELocalStorageKey.USER_CREDENTIALS, { ...mina, password: 'Forgotten' });
  await persistStoredKey(ELocalStorageKey.CART_TOKEN, 'bag of Mina');
  const onReset = jest.fn();
  const screen = await open(() => ({
    login: useLoginForm({}).handleSubmit,
    register: useRegisterForm({}).handleSubmit,
    reset: useResetPassword(onReset).handleSubmit,
  }));
  await waitFor(() => expect(screen.result.current.customer.isLoggedIn).toBe(true));
  return { ...screen, onReset, forms: screen.result.current.form };
};

test('a logged-in customer who follows a reset link gets an answer from each form', async () => {
  const { result, unmount, navigation, expectMessages, onReset, forms } = await openLoggedIn();
  void forms.login({ ...mina, password: 'Forgotten' });
  await expectMessages('Email and password entered do not match an existing account.');
  void forms.register({ ...mina, gender: 'none' });
  await expectMessages('This email address is already registered.');
  void forms.reset(mina);
  await waitFor(() => expect(onReset).toHaveBeenCalledTimes(1));
  expect(navigation.goBack).not.toHaveBeenCalled();

  void forms.login(mina);
  await waitFor(() => expect(navigation.goBack).toHaveBeenCalledTimes(1));
  // The next silent login needs the new password.
  expect(await storedCredentials()).toEqual(mina);
  expect(await loadStoredKey(ELocalStorageKey.CART_TOKEN)).toBe('bag of Mina');
  await result.current.customer.handleLogout();
  unmount();
});

test('a login is not lost if the session of its customer expires meanwhile', async () => {
  const { result, unmount, navigation, forms } = await openLoggedIn();
  await shop.answerNext({ operation: 'login', held: 'answer' });
  void forms.login(mina);
  await waitFor(async () => expect(await shop.requests('login')).toHaveLength(1));
  nativeEvents.emit(ENativeEvent.SESSION_EXPIRED);
  await waitFor(() => expect(result.current.customer.isLoggedIn).toBe(false));
  await shop.release();
  await waitFor(() => expect(navigation.goBack).toHaveBeenCalledTimes(1));
  expect(result.current.customer.isLoggedIn).toBe(true);
  expect(await storedCredentials()).toEqual(mina);
  await result.current.customer.handleLogout();
  unmount();
});

test('a customer who logs in over another one takes over nothing', async () => {
  const { result, unmount, navigation, forms } = await openLoggedIn();
  const theo = { email: 'theo@korvel.example', password: 'Theo-2026' };
  void forms.login(theo);
  await waitFor(() => expect(navigation.goBack).toHaveBeenCalledTimes(1));
  expect(result.current.customer).toMatchObject({ customerId: 1002, email: theo.email });
  expect(await storedCredentials()).toEqual(theo);
  expect(await loadStoredKey(ELocalStorageKey.CART_TOKEN)).toBeFalsy();
  await result.current.customer.handleLogout();
  unmount();
});
