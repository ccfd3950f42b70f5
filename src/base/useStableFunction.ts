import { useLatestRef } from './useLatestRef';

/**
 * A function that stays the same from drawing to drawing and does what its newest version says, for
 * the effects and list rows of whoever gets it.
 */
export const useStableFunction = <Values extends unknown[], Result>(
  newest: (...values: Values) => Result,
): ((...values: Values) => Result) => {
  const latest = useLatestRef(newest);
  return (...values) => latest.current(...values);
};
