import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';

/**
 * Calls `prefetch` while the screen is still being rendered. Use it in the screen's `ScreenPrefetch`
 * component. `prefetch` may return a cleanup function, which runs after the screen has taken over the request
 * or was closed.
 */
export const useScreenPrefetch = (prefetch: () => void | (() => void)): void => {
  const end = useRef<() => void>(undefined);
  const askNow = useEffectEvent(() => {
    end.current = prefetch() ?? undefined;
  });
  // `useEffect` would run later, when React has time for it.
  useLayoutEffect(() => askNow(), []);
  // Delayed until the effects of the screen have run, because these take over the request.
  useEffect(
    () => () => {
      if (end.current) setTimeout(end.current);
    },
    [],
  );
};
