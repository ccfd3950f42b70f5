import { useLayoutEffect, useRef } from 'react';

import { restoreFocus } from './restoreFocus';
import { timings } from './timings';

let count = 0;
let movedAt = -Infinity;

/**
 * Counts how often content has moved or disappeared under the finger. If that happens during a double tap,
 * the second tap is ignored: it would press whatever is there now.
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
  /** Whether rows have moved so recently that the customer can't have read yet what is under the finger. */
  haveRowsJustMoved: () => performance.now() - movedAt < timings.time500,
};

/**
 * Call it in a list, with a text that stands for the rows on the screen. Each change of this text counts as a
 * layout shift, and the keyboard focus stays at its place.
 */
export const useReportLayoutShifts = (shown: string): void => {
  const before = useRef('');
  useLayoutEffect(() => {
    if (before.current) layoutShifts.reportMove();
    else layoutShifts.report();
    before.current = shown;
    restoreFocus();
  }, [shown]);
};
