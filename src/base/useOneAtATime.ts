import { useRef, useState } from 'react';

/**
 * Runs what a press asks for, one at a time: a second press is quicker than the cover over the screen, and
 * gives nothing.
 */
export const useOneAtATime = () => {
  const [isLoading, setIsLoading] = useState(false);
  const isUnderWay = useRef(false);

  const run = async <Result>(work: () => Promise<Result>): Promise<Result | undefined> => {
    if (isUnderWay.current) return undefined;
    isUnderWay.current = true;
    setIsLoading(true);
    return work().finally(() => {
      isUnderWay.current = false;
      setIsLoading(false);
    });
  };
  return { run, isLoading };
};
