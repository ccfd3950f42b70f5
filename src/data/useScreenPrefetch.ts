import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';

/**
 * Calls `prefetch` while the screen is still being rendered. Use it in the screen's `ScreenPrefetch`
 * component. `prefetch` may return a cleanup function.
 */
export const useScreenPrefetch = (prefetch: () => void | (() => void)): void => {
  const end = useRef<() => void>(undefined);
  const askNow = useEffectEvent(() => {
    end.current = prefetch() ?? undefined;
  });
  // `useEffect` would run later, when React has time for it.
  useLayoutEffect(() => askNow(), []);
  // Delayed, so that the screen can take over the request before the cleanup.
  useEffect(
    () => () => {
      if (end.current) setTimeout(end.current);
    },
    [],
  );
};
