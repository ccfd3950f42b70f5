import { useLatestRef } from './useLatestRef';

/** Returns a function that stays the same on every render and calls `newest`. For effects and list rows. */
export const useStableFunction = <Values extends unknown[], Result>(
  newest: (...values: Values) => Result,
): ((...values: Values) => Result) => {
  const latest = useLatestRef(newest);
  return (...values) => latest.current(...values);
};
