import { useEffect, useRef, useState } from 'react';

import { timings } from '../timings';

/**
 * Whether a loading sign shows for a wait. It comes after `patience`, because a short wait would only flicker.
 * Once it is there it stays long enough to be read, however soon the wait ends.
 */
export const useLongWait = (isWaiting: boolean, patience: number = timings.time300): boolean => {
  const [isShown, setIsShown] = useState(false);
  const shownAt = useRef(0);
  useEffect(() => {
    if (isWaiting === isShown) return undefined;
    const change = () => {
      shownAt.current = performance.now();
      setIsShown(isWaiting);
    };
    const unread = shownAt.current + timings.time500 - performance.now();
    const timer = setTimeout(change, isWaiting ? patience : unread);
    return () => clearTimeout(timer);
  }, [isWaiting, isShown, patience]);
  return isShown;
};
