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
  ['a short wait never comes', [[0, 490]], []],
  ['a wait that ends right after it has come', [[0, 510]], [500, 1000]],
  ['a long wait goes with it', [[0, 2000]], [500, 2010]],
  [
    'two waits in a row stays',
    [
      [0, 600],
      [700, 1500],
    ],
    [500, 1510],
  ],
])('the cover of %s', (_, waits, changes) => {
  expect(watch(...waits)).toEqual(changes);
});
