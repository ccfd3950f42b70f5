import { renderHook, waitFor } from '@testing-library/react-native/pure';

import { openTestShop } from '../../../../local/testShop';
import { ENativeEvent } from '../../../base/nativeEventNames';
import { ELocalStorageKey } from '../../../base/storage/storageKeys';
import { loadStoredKey } from '../../../base/storage/storedState';
import { useConnection } from '../../../base/useConnection';
import { nativeEvents } from '../../../platform/nativeEvents';
import { useCustomer } from '../../../state/customer';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';
import { useLoginForm } from '../login/useLoginForm';
import { useRegisterForm } from '../register/useRegisterForm';
import { createTestScreen } from './testForms';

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

const storedCredentials = () => loadStoredKey(ELocalStorageKey.USER_CREDENTIALS);
const wentWrong = 'Something went wrong. Try again.';

test('a login succeeds only if the answer has an account, and then closes the screen once', async () => {
  const { result, unmount, expectMessages, ...screen } = await open(() => useLoginForm({}));
  const mina = { email: 'mina@korvel.example', password: 'Mina-2026' };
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
