import { useEffect, useState, useSyncExternalStore } from 'react';

import { timings } from '../../ui/timings';
import { firstPicture } from './firstPicture';

/** True once the home page has shown its first picture, and after three seconds at the latest. */
export const useAfterFirstPicture = (): boolean => {
  const isPictureThere = useSyncExternalStore(firstPicture.subscribe, firstPicture.hasArrived);
  const [hasWaited, setHasWaited] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasWaited(true), timings.time3000);
    return () => clearTimeout(timer);
  }, []);
  return isPictureThere || hasWaited;
};
