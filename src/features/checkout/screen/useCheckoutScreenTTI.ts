import { useEffect, useEffectEvent, useRef } from 'react';

import { monitoring } from '../../../platform/monitoring';

/** The pieces that count for the first sight. */
const FIRST_PIECES = 3;

/** Reports to monitoring once when the prices and the first pictures are there. */
export const useCheckoutScreenTTI = (isLoading: boolean, pieces: number) => {
  const ended = useRef(new Set<number>());
  const isReported = useRef(false);

  const report = () => {
    const target = Math.min(FIRST_PIECES, pieces);
    if (isReported.current || isLoading || target === 0 || ended.current.size < target) return;
    isReported.current = true;
    monitoring.addTiming('screen_load_time');
  };
  const follow = useEffectEvent(report);
  useEffect(() => follow(), [isLoading, pieces]);

  return (place: number) => {
    if (place >= FIRST_PIECES) return;
    ended.current.add(place);
    report();
  };
};
