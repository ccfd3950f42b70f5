import { useLatestRef } from './useLatestRef';

/** Returns the same function at every render; it calls the newest version. For effects and list rows. */
export const useStableFunction = <Values extends unknown[], Result>(
  newest: (...values: Values) => Result,
): ((...values: Values) => Result) => {
  const latest = useLatestRef(newest);
  return (...values) => latest.current(...values);
};
