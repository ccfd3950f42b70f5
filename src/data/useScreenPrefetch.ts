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
  // The cleanup runs after the screen's own effects, which take over the request.
  useEffect(
    () => () => {
      if (end.current) setTimeout(end.current);
    },
    [],
  );
};
