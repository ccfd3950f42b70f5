import { useEffect, useRef } from 'react';

import { monitoring } from '../../../platform/monitoring';

/** Tells monitoring once when a view has what it shows. */
export const useLoadTime = (name: string, isLoading: boolean) => {
  const isTold = useRef(false);
  useEffect(() => {
    if (isLoading || isTold.current) return;
    isTold.current = true;
    monitoring.addTiming(name);
  }, [isLoading, name]);
};
