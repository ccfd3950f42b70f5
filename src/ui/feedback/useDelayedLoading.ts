import { useEffect, useState } from 'react';

import { timings } from '../timings';

/** Whether a wait lasts long enough to be shown: a shorter one would only flicker. */
export const useDelayedLoading = (isWaiting: boolean, delay: number = timings.time500): boolean => {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setTimeout(() => setIsLong(true), delay);
    return () => {
      clearTimeout(timer);
      setIsLong(false);
    };
  }, [isWaiting, delay]);
  return isWaiting && isLong;
};
