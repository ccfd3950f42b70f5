import { useLayoutEffect, useRef } from 'react';

import { restoreFocus } from './restoreFocus';
import { timings } from './timings';

let count = 0;
let movedAt = -Infinity;

/**
 * Counts how often something has moved or gone away under the finger. The second half of a double tap
 * is dropped then: it would press what has come in its place.
 */
export const layoutShifts = {
  count: () => count,
  report: () => {
    count += 1;
  },
  reportMove: () => {
    count += 1;
    movedAt = performance.now();
  },
  /** So lately that nobody can have read what has come under the finger. */
  haveRowsJustMoved: () => performance.now() - movedAt < timings.time500,
};

/** Reports each change of what a list shows, given as one text, and keeps the focus in its place. */
export const useReportLayoutShifts = (shown: string): void => {
  const before = useRef('');
  useLayoutEffect(() => {
    if (before.current) layoutShifts.reportMove();
    else layoutShifts.report();
    before.current = shown;
    restoreFocus();
  }, [shown]);
};
