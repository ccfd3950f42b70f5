import { useEffect, useRef } from 'react';

import { timings } from '../timings';

/** Runs a call only if there was no other call during the last `interval`. */
export const useThrottleCallback = <Arguments extends unknown[]>(
  callback: ((...args: Arguments) => void) | null | undefined,
  interval: number = timings.time300,
) => {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => () => clearTimeout(timer.current), []);

  const throttledCallback = (...args: Arguments) => {
    const isQuiet = timer.current === undefined;
    clearTimeout(timer.current);
    timer.current = setTimeout(() => (timer.current = undefined), interval);
    if (isQuiet) {
      callback?.(...args);
    }
  };

  return { throttledCallback };
};
