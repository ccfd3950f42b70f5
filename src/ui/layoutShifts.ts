import { useLayoutEffect, useRef } from 'react';

import { recoverLostFocus } from './recoverLostFocus';
import { timings } from './timings';

let count = 0;
let movedAt = -Infinity;

/**
 * Counts how often content has moved or disappeared, so that the second half of a double tap can't press
 * something else.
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
  /** True for a moment after rows have moved: the customer had no time to read what is there now. */
  haveRowsJustMoved: () => performance.now() - movedAt < timings.time500,
};

/**
 * Call it with a text that identifies the rows on the screen, such as their ids. Each change counts as a
 * layout shift. If the row with the keyboard focus has gone, the focus moves to the next one.
 */
export const useReportLayoutShifts = (shown: string): void => {
  const before = useRef('');
  useLayoutEffect(() => {
    if (before.current) layoutShifts.reportMove();
    else layoutShifts.report();
    before.current = shown;
    recoverLostFocus();
  }, [shown]);
};
