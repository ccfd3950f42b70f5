import { useEffect, useState } from 'react';

import { timings } from '../timings';

/** Whether a wait lasts long enough to be shown: a shorter one would only flicker. */
export const useLongWait = (isWaiting: boolean, patience: number = timings.time500): boolean => {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setTimeout(() => setIsLong(true), patience);
    return () => {
      clearTimeout(timer);
      setIsLong(false);
    };
  }, [isWaiting, patience]);
  return isWaiting && isLong;
};
