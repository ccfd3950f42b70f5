/*
 * Runs the engagement hook against fake platform modules and checks what reaches the platform,
 * monitoring and the account. Each test mounts the hook through `open` with the flag on or off,
 * calls the returned functions, and then reads the recorded calls. Saved preferences take another
 * way: a local Apollo link collects them in `preferences` and answers with success, or with an
 * error if `refusal` is set. These two variables and the record are shared by the tests and reset
 * before each one.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { of } from 'rxjs';

import { Gender } from '../../base/enums';
import { FeatureFlagsProvider } from '../../base/settings/featureFlags';
import { commerceEndpoint } from '../../data/operationFactory';
import { engagementPlatform } from '../../platform/engagementPlatform';
import { answerNext, failNext } from '../../platform/fake.web';
import { record } from '../../platform/record';
import { useBraze } from './braze';
import { BrazeAttributeKey, BrazeEventName } from './brazeNames';

const callsOf = (operation: string) => record.of(`engagementPlatform.${operation}`);
const actions = () => record.of('monitoring.addAction').map(([, attributes]) => attributes);
const logs = () => record.of('monitoring.log');

const preferences: unknown[] = [];
let refusal: string | undefined;

/**
 * The flag's answer is prepared before the hook mounts. The returned functions close over the
 * flag, so the hook's value is read only after pending promises have had a chance to settle.
 */
async function open(isBrazeEnabled: boolean) {
  answerNext('quentaBridge.getFeatureFlags', { isBrazeEnabled });
  const { result } = renderHook(useBraze, { wrapper: FeatureFlagsProvider });
  await act(async () => {});
  return result.current;
}

beforeEach(() => {
  record.clear();
  refusal = undefined;
  preferences.length = 0;
  commerceEndpoint.client = new ApolloClient({
    cache: new InMemoryCache(),
    devtools: { enabled: false },
    link: new ApolloLink(({ variables }) => {
      // Reads `refusal` when a request is made, so a test can set it at any time before it saves.
      preferences.push(variables.preferences);
      return of(refusal ? { errors: [{ message: refusal }] } : { data: { setPreferences: null } });
    }),
  });
});

test('nothing is sent while the flag is off', async () => {
  const braze = await open(false);
  braze.sendBrazeEvent({ name: BrazeEventName.orderHistoryView });
  braze.setBrazeUser('42', 'a@b.example');
  braze.setBrazeAttribute({ key: BrazeAttributeKey.shoppingPreference, value: 'men' });
  braze.setBrazeCountry('CA');
  braze.setBrazeGender(Gender.Men);
  // With a customer id the gender would go to the account instead of the platform, which is why
  // `preferences` is checked as well.
  braze.setBrazeGender(Gender.Men, '42');
  await act(async () => {});
  // The pattern matches names that start with "engagement", contain "Action" or end in "log", so
  // neither platform calls nor success or failure reports may appear.
  expect(record.all().filter(({ operation }) => /^engagement|Action|log$/.test(operation))).toEqual(
    [],
  );
  expect(preferences).toEqual([]);
});

test('the platform gets the id and the e-mail of the customer, but monitoring only the id', async () => {
  const braze = await open(true);
  braze.setBrazeUser('42', 'a@b.example');
  // An empty e-mail still changes the user but makes no `setEmail` call.
  braze.setBrazeUser('43', '');
  expect(callsOf('changeUser')).toEqual([['42'], ['43']]);
  expect(callsOf('setEmail')).toEqual([['a@b.example']]);
  expect(JSON.stringify(actions())).not.toContain('a@b.example');
});

test('outdated attributes are removed, even if the app sets them', async () => {
  const braze = await open(true);
  // Mounting with the flag on has already removed both outdated keys.
  expect(callsOf('unsetCustomUserAttribute')).toEqual([['is_logged-in'], ['last_purchase']]);
  braze.setBrazeAttribute({ key: BrazeAttributeKey.isLoggedIn, value: true });
  braze.setBrazeAttribute({ key: BrazeAttributeKey.shoppingPreference, value: 'men' });
  // Two removals come from mounting and the third from the attempt to set `isLoggedIn`, which is
  // turned into a removal.
  expect(callsOf('unsetCustomUserAttribute')).toHaveLength(3);
  expect(callsOf('setCustomUserAttribute')).toEqual([['shopping_preference', 'men']]);
});

test('the preferred department is stored in the account, or sent to the platform for a guest', async () => {
  const braze = await open(true);
  braze.setBrazeGender(Gender.EverythingElse);
  expect(callsOf('setGender')).toEqual([['o']]);
  // Drops the guest's call, so that the empty `setGender` list below speaks for the customer with
  // an account alone.
  record.clear();
  await act(async () => braze.setBrazeGender(Gender.Women, '42'));
  await waitFor(() => expect(preferences).toEqual([{ gender: 'women' }]));
  expect(callsOf('setGender')).toEqual([]);
  expect(record.of('monitoring.addAction')).toMatchObject([
    ['Successfully set customer preference', { path: 'SetPreferences' }],
  ]);
});

test('a refused preference is only reported', async () => {
  refusal = 'No such customer';
  const braze = await open(true);
  await act(async () => braze.setBrazeGender(Gender.Women, '42'));
  await waitFor(() =>
    expect(record.of('monitoring.addError')).toMatchObject([
      [refusal, 'network', refusal, { phase: 'graphql', errorType: expect.any(String) }],
    ]),
  );
});

test('errors of the platform are only logged', async () => {
  const braze = await open(true);
  // Throws inside the call itself, so the error has to be caught by the hook and not by a
  // callback.
  const broken = jest.spyOn(engagementPlatform, 'logCustomEvent').mockImplementation(() => {
    throw new Error('No session');
  });
  braze.sendBrazeEvent({ name: BrazeEventName.orderHistoryView });
  // Restored before the next call, so that only the event fails this way.
  broken.mockRestore();
  failNext('engagementPlatform.setCustomUserAttribute', 'too long');
  braze.setBrazeAttribute({ key: BrazeAttributeKey.shoppingPreference, value: 'men' });
  await waitFor(() => expect(logs()).toHaveLength(2));
  expect(logs()).toMatchObject([
    [
      'error',
      'Braze error logCustomEvent: Error: No session',
      { phase: 'Braze', extra: { name: 'order_history_view', action: 'logCustomEvent' } },
    ],
    [
      'error',
      'Braze error setCustomUserAttribute: too long',
      { extra: { key: 'shopping_preference' } },
    ],
  ]);
});
