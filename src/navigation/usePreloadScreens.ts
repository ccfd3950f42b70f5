import { useEffect } from 'react';

import { timings } from '../ui/timings';

type Screen = { preload: () => Promise<unknown> };

/** Loads one module after another, so that a touch never has to wait for more than one. */
export const preloadSequentially = async (screens: readonly Screen[]): Promise<void> => {
  for (const screen of screens) {
    await screen.preload();
    await new Promise((resolve) => setTimeout(resolve));
  }
};

/**
 * Loads the screens that most customers open next, but only once the current screen has settled. Define
 * `screens` outside the component: a new array starts the loading again.
 */
export const usePreloadScreens = (screens: readonly Screen[]): void =>
  useEffect(() => {
    const timer = setTimeout(() => void preloadSequentially(screens), timings.time500);
    return () => clearTimeout(timer);
  }, [screens]);
