import type { NetworkState } from './contract';
import { createNetwork } from './createNetwork';

const lost = { isConnected: false };
const back = { isConnected: true };

/** A phone that answers only when the test says so. */
function startPhone() {
  const answers: ((state: NetworkState) => void)[] = [];
  const listeners: ((state: NetworkState) => void)[] = [];
  const network = createNetwork(
    () => new Promise((resolve) => answers.push(resolve)),
    (listener) => listeners.push(listener),
  );
  const heard: boolean[] = [];
  const subscription = network.subscribe(({ isConnected }) => heard.push(isConnected));
  return {
    ...{ network, heard, subscription, listeners },
    report: (...states: NetworkState[]) => states.forEach((state) => listeners[0]?.(state)),
    async answer(state: NetworkState) {
      answers.shift()?.(state);
      await new Promise(setImmediate);
    },
  };
}

test('the return of the connection is reported once, and only after a loss', async () => {
  const { answer, report, heard } = startPhone();
  await answer(back);
  report(back, back, lost, lost, back, back, back);
  expect(heard).toEqual([false, true]);
});

test('an app that starts offline is told when the connection returns', async () => {
  const { answer, report, heard } = startPhone();
  await answer(lost);
  report(back);
  expect(heard).toEqual([false, true]);
});

test('a loss that is reported last, although the phone is online, ends by itself', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  const { answer, report, heard } = startPhone();
  await answer(back);
  report(back, lost);
  jest.advanceTimersByTime(2000);
  await answer(back);
  expect(heard).toEqual([false, true]);
  jest.useRealTimers();
});

test('a slow answer does not replace a newer report', async () => {
  const { network, answer, report, heard } = startPhone();
  const state = network.state();
  report(lost, back);
  await answer(lost);
  await answer(lost);
  expect(await state).toEqual(back);
  expect(heard).toEqual([false, true]);
});

test('the phone has only one listener, even if subscriptions end and begin', () => {
  const { network, report, heard, subscription, listeners } = startPhone();
  subscription.remove();
  report(lost);
  const late: boolean[] = [];
  network.subscribe(({ isConnected }) => late.push(isConnected));
  report(back);
  expect([heard, late, listeners.length]).toEqual([[], [true], 1]);
});
