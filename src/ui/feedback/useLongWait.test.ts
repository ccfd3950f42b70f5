import { act, renderHook } from '@testing-library/react-native';

import { useLongWait } from './useLongWait';

/** When the sign comes and goes, for waits given by their begin and end. */
function watch(...waits: [from: number, to: number][]) {
  jest.useFakeTimers();
  const { result, rerender } = renderHook(
    ({ isWaiting }: { isWaiting: boolean }) => useLongWait(isWaiting),
    { initialProps: { isWaiting: false } },
  );
  const changes: number[] = [];
  for (let time = 0; time <= 3000; time += 10) {
    rerender({ isWaiting: waits.some(([from, to]) => from <= time && time < to) });
    const before = result.current;
    act(() => jest.advanceTimersByTime(10));
    if (result.current !== before) changes.push(time + 10);
  }
  return changes;
}

test.each<[string, [number, number][], number[]]>([
  ['a short wait shows none', [[0, 290]], []],
  ['a wait that ends right after it has come', [[0, 310]], [300, 800]],
  ['a long wait', [[0, 2000]], [300, 2010]],
  [
    'two waits in a row',
    [
      [0, 350],
      [400, 1200],
    ],
    [300, 1210],
  ],
])('the sign for %s', (_, waits, changes) => {
  expect(watch(...waits)).toEqual(changes);
});
