import { useEffect, useRef } from 'react';

import { monitoring } from '../platform/monitoring';

/** Reports to monitoring, once, when a component has finished loading. */
export const useLoadTime = (name: string, isLoading: boolean) => {
  const isReported = useRef(false);
  useEffect(() => {
    if (isLoading || isReported.current) return;
    isReported.current = true;
    monitoring.addTiming(name);
  }, [isLoading, name]);
};
