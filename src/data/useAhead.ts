import { useEffect, useEffectEvent } from 'react';

/**
 * For a screen's `Ahead`: asks once its first frame is out, so that the touch is answered before. What `ask`
 * returns is called after the screen has taken over, or when nobody waits for it any more.
 */
export const useAhead = (ask: () => void | (() => void)): void => {
  const askNow = useEffectEvent(ask);
  useEffect(() => {
    let end: void | (() => void);
    const timer = setTimeout(() => (end = askNow()));
    return () => {
      clearTimeout(timer);
      if (end) setTimeout(end);
    };
  }, []);
};
