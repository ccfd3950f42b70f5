import { useLayoutEffect } from 'react';

let count = 0;

/**
 * Counts how often something has moved or gone away under the finger. The second half of a double tap
 * is dropped then: it would press what has come in its place.
 */
export const shifts = {
  count: () => count,
  report: () => {
    count += 1;
  },
};

/** Reports each change of what a list shows, given as one text. */
export const useReportShifts = (shown: string): void => {
  useLayoutEffect(() => shifts.report(), [shown]);
};
