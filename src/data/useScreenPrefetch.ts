import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';

/**
 * For a screen's `ScreenPrefetch` component. If `prefetch` returns a function, that is called once the screen
 * has taken over, or was closed before that.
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
