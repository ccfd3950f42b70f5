import { act, renderHook } from '@testing-library/react-native';

import { useLoadingOverlayVisibility } from './useLoadingOverlayVisibility';

/** Returns the times at which the overlay appears and disappears, for waits from `from` to `to`. */
function watch(...waits: [from: number, to: number][]) {
  jest.useFakeTimers();
  const { result, rerender } = renderHook(
    ({ isWaiting }: { isWaiting: boolean }) => useLoadingOverlayVisibility(isWaiting),
    { initialProps: { isWaiting: false } },
  );
  const changes: number[] = [];
  for (let time = 0; time <= 3000; time += 10) {
    rerender({ isWaiting: waits.some(([from, to]) => from <= time && time < to) });
    act(() => jest.advanceTimersByTime(10));
    const isCovered = changes.length % 2 === 1;
    if (result.current !== isCovered) changes.push(time + 10);
  }
  return changes;
}

test.each<[string, [number, number][], number[]]>([
  ['never appears during a short wait', [[0, 490]], []],
  ['stays for a moment if the wait ends right after it has appeared', [[0, 510]], [500, 1000]],
  ['disappears at the end of a long wait', [[0, 2000]], [500, 2010]],
  [
    'stays if a second wait begins soon after the first',
    [
      [0, 600],
      [700, 1500],
    ],
    [500, 1510],
  ],
])('the overlay %s', (_, waits, changes) => {
  expect(watch(...waits)).toEqual(changes);
});
