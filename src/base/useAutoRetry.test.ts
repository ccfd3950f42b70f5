import { act, renderHook } from '@testing-library/react-native';

import { nativeEvents } from '../platform/nativeEvents';
import { switches } from '../platform/switches.web';
import { ENativeEvent } from './nativeEventNames';
import { useAutoRetry } from './useAutoRetry';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const seconds = (count: number) => act(() => jest.advanceTimersByTimeAsync(count * 1000));

/**
 * A query that fails until the test removes `failure`. As with Apollo, `error` is undefined during a refetch.
 */
function openQuery() {
  const query = { failure: new Error('Network request failed') as unknown, times: 0 };
  const view = renderHook(({ error }: { error: unknown }) => useAutoRetry({ error, refetch }), {
    initialProps: { error: undefined as unknown },
  });
  async function refetch() {
    query.times += 1;
    view.rerender({ error: undefined });
    await Promise.resolve();
    view.rerender({ error: query.failure });
    if (query.failure) throw query.failure;
  }
  return { query, ...view };
}

test('a failed query is retried after longer and longer pauses, until it succeeds', async () => {
  const { query, rerender, unmount } = openQuery();
  await seconds(60);
  expect(query.times).toBe(0);

  rerender({ error: query.failure });
  await seconds(1);
  expect(query.times).toBe(1);
  await seconds(14);
  expect(query.times).toBe(4);

  query.failure = undefined;
  await seconds(600);
  expect(query.times).toBe(5);

  // After a success, the next pause is short again.
  query.failure = new Error('Network request failed');
  rerender({ error: query.failure });
  await seconds(1);
  expect(query.times).toBe(6);

  unmount();
  await seconds(600);
  expect(query.times).toBe(6);
});

test.each([
  [
    'the connection returns',
    () => {
      switches.set({ offline: true });
      switches.set({ offline: false });
    },
  ],
  ['the session was renewed', () => nativeEvents.emit(ENativeEvent.SESSION_RENEW)],
])('when %s, a query is retried at once, but only if it has failed', async (_, happen) => {
  const { query, rerender } = openQuery();
  act(happen);
  await seconds(0);
  expect(query.times).toBe(0);

  rerender({ error: query.failure });
  act(happen);
  await seconds(0);
  expect(query.times).toBe(1);
});
