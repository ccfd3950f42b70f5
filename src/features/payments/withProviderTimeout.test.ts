import { AppState } from 'react-native';

import { withProviderTimeout, providerTimeouts } from './withProviderTimeout';

const { currentState } = AppState;

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  AppState.currentState = currentState;
});

test('if the provider never answers, the payment fails after a while', async () => {
  const paid = withProviderTimeout('paying', new Promise(() => {}));
  const failed = expect(paid).rejects.toThrow('no answer');
  await jest.advanceTimersByTimeAsync(providerTimeouts.paying + 20_000);
  await failed;
  await expect(withProviderTimeout('paying', Promise.resolve('paid'))).resolves.toBe('paid');
  expect(jest.getTimerCount()).toBe(0);
});

test('an answer that comes a few seconds after a late return from the bank counts', async () => {
  AppState.currentState = 'background';
  let answer = (_: string) => {};
  const paid = withProviderTimeout('paying', new Promise<string>((resolve) => (answer = resolve)));
  // A notification can wake the app for a while, so that its timers run in the background.
  await jest.advanceTimersByTimeAsync(providerTimeouts.paying + 60_000);
  AppState.currentState = 'active';
  await jest.advanceTimersByTimeAsync(3000);
  answer('paid');
  await expect(paid).resolves.toBe('paid');
});
