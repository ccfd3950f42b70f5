import { useEffect, useState } from 'react';

/** Whether a wait has lasted for so many milliseconds. */
export const useLongWait = (isWaiting: boolean, patience: number): boolean => {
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
