import { useEffectEvent, useLayoutEffect } from 'react';

/**
 * For a screen's `Ahead`, which is drawn right after the frame that answers the touch. What `ask` returns is
 * called after the screen has taken over, or when nobody waits for it any more.
 */
export const useAhead = (ask: () => void | (() => void)): void => {
  const askNow = useEffectEvent(ask);
  // Other effects wait until there is time for them.
  useLayoutEffect(() => {
    const end = askNow();
    return () => {
      if (end) setTimeout(end);
    };
  }, []);
};
