import { AppState } from 'react-native';

import { switches } from '../platform/switches.web';
import { createBackoff } from './backoff';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** An attempt that always fails. `tries` lists when it ran, in seconds. */
const startFailing = () => {
  const start = Date.now();
  const backoff = createBackoff();
  const tries: number[] = [];
  const attempt = () => {
    tries.push(Math.round((Date.now() - start) / 1000));
    backoff.retry(attempt);
  };
  backoff.retry(attempt);
  return { backoff, tries };
};

test('each pause is twice as long as the one before, up to a minute', () => {
  const { backoff, tries } = startFailing();
  jest.advanceTimersByTime(183_000);
  expect(tries).toEqual([1, 3, 7, 15, 31, 63, 123, 183]);

  backoff.reset();
  const again = jest.fn();
  backoff.retry(again);
  jest.advanceTimersByTime(1000);
  expect(again).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(600_000);
  expect(tries).toHaveLength(8);
  expect(again).toHaveBeenCalledTimes(1);
});

test('a pause ends when the connection returns or the customer comes back to the app', () => {
  let changeAppState = (_state: string) => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    changeAppState = listener as typeof changeAppState;
    return { remove: () => {} };
  });
  const soon = () => jest.advanceTimersByTime(1);
  const { backoff, tries } = startFailing();

  switches.set({ offline: true });
  changeAppState('background');
  soon();
  expect(tries).toEqual([]);
  switches.set({ offline: false });
  soon();
  expect(tries).toEqual([0]);
  changeAppState('active');
  soon();
  expect(tries).toEqual([0, 0]);

  backoff.reset();
  switches.set({ offline: true });
  switches.set({ offline: false });
  jest.advanceTimersByTime(600_000);
  expect(tries).toHaveLength(2);
});
