import { useEffect } from 'react';

import { timings } from '../ui/timings';

type Screen = { preload: () => Promise<unknown> };

/** One after another, so that a touch meanwhile waits for one of them at most. */
export const preloadSequentially = async (screens: readonly Screen[]): Promise<void> => {
  for (const screen of screens) {
    await screen.preload();
    await new Promise((resolve) => setTimeout(resolve));
  }
};

/**
 * Loads what most customers open next while they look over the first screen, and not before that has come
 * to rest. Name the screens outside of the view: others begin anew.
 */
export const usePreloadScreens = (screens: readonly Screen[]): void =>
  useEffect(() => {
    const timer = setTimeout(() => void preloadSequentially(screens), timings.time500);
    return () => clearTimeout(timer);
  }, [screens]);
