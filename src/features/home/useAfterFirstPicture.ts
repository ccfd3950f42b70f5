import { useEffect, useState, useSyncExternalStore } from 'react';

import { timings } from '../../ui/timings';
import { firstPicture } from './firstPicture';

/** The home page's first picture comes first; an app that starts elsewhere doesn't wait for it. */
export const useAfterFirstPicture = (): boolean => {
  const isPictureThere = useSyncExternalStore(firstPicture.subscribe, firstPicture.hasArrived);
  const [hasWaited, setHasWaited] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasWaited(true), timings.time3000);
    return () => clearTimeout(timer);
  }, []);
  return isPictureThere || hasWaited;
};
