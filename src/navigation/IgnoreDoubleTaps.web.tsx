import { useEffect, type ReactNode } from 'react';

import { isDoubleTap } from './doubleTap';

const keepSecondTap = (click: MouseEvent) => {
  const tap = { at: click.timeStamp, x: click.clientX, y: click.clientY };
  // Keys click too, in no place.
  if (click.detail > 0 && isDoubleTap(tap)) {
    click.stopPropagation();
    click.preventDefault();
  }
};

/** In a browser a press is a click, whoever has claimed the touch before it. */
export const IgnoreDoubleTaps = ({ children }: { children: ReactNode }) => {
  useEffect(() => {
    window.addEventListener('click', keepSecondTap, { capture: true });
    return () => window.removeEventListener('click', keepSecondTap, { capture: true });
  }, []);
  return children;
};
