/*
 * Presses the hook's callback at fixed times on a fake clock. The press at 350 is refused although
 * 350 ms passed since the accepted one, because the press at 100 restarted the wait.
 */
import { renderHook } from '@testing-library/react-native';

import { useThrottleCallback } from './useThrottleCallback';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('an ignored press starts the interval again', () => {
  const accepted: number[] = [];
  const { result } = renderHook(() => useThrottleCallback((at: number) => accepted.push(at)));

  let now = 0;
  [0, 100, 350, 750].forEach((at) => {
    jest.advanceTimersByTime(at - now);
    now = at;
    result.current.throttledCallback(at);
  });

  expect(accepted).toEqual([0, 750]);
});
