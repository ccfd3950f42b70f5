import { useEffect, useState } from 'react';

import { timings } from '../timings';

/** Whether a wait lasts long enough to be shown: a shorter one would only flicker. */
export const useLongWait = (isWaiting: boolean): boolean => {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setTimeout(() => setIsLong(true), timings.time300);
    return () => {
      clearTimeout(timer);
      setIsLong(false);
    };
  }, [isWaiting]);
  return isWaiting && isLong;
};
