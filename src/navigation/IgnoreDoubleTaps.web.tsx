import { useEffect, type ReactNode } from 'react';

import { isDoubleTap } from './doubleTap';

const keepSecondTap = (click: MouseEvent) => {
  const tap = { at: click.timeStamp, x: click.clientX, y: click.clientY };
  // A key press fires `click`, too, but with `detail` 0 and without a position.
  if (click.detail > 0 && isDoubleTap(tap)) {
    click.stopPropagation();
    click.preventDefault();
  }
};

/** Stops the `click` of a second tap, because browsers fire it even if another view has claimed the touch. */
export const IgnoreDoubleTaps = ({ children }: { children: ReactNode }) => {
  useEffect(() => {
    window.addEventListener('click', keepSecondTap, { capture: true });
    return () => window.removeEventListener('click', keepSecondTap, { capture: true });
  }, []);
  return children;
};
