import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';

/**
 * For a screen's `Ahead`, which is drawn right after the frame that answers the touch. What `ask` returns is
 * called after the screen has taken over, or when nobody waits for it any more.
 */
export const useScreenPrefetch = (prefetch: () => void | (() => void)): void => {
  const end = useRef<() => void>(undefined);
  const askNow = useEffectEvent(() => {
    end.current = prefetch() ?? undefined;
  });
  // Other effects wait until there is time for them.
  useLayoutEffect(() => askNow(), []);
  // The screen takes over in its own effects, and those come after it is drawn.
  useEffect(
    () => () => {
      if (end.current) setTimeout(end.current);
    },
    [],
  );
};
