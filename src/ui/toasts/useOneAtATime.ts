import { useRef, useState } from 'react';

import { useNotification } from './notifications';

/**
 * Runs the change that a press asks for, one at a time: a second press is quicker than the cover over the
 * screen, and gives nothing. What reports on the change before goes.
 */
export const useOneAtATime = () => {
  const { withdrawReports } = useNotification();
  const [isLoading, setIsLoading] = useState(false);
  const isUnderWay = useRef(false);

  const run = async <Result>(work: () => Promise<Result>): Promise<Result | undefined> => {
    if (isUnderWay.current) return undefined;
    isUnderWay.current = true;
    setIsLoading(true);
    withdrawReports();
    return work().finally(() => {
      isUnderWay.current = false;
      setIsLoading(false);
    });
  };
  return { run, isLoading };
};
