import { useEffect, useState } from 'react';

import { timings } from '../timings';

/** True once a wait has lasted for `delay`: for a shorter one, a loading indicator would only flicker. */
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
