import { useEffect } from 'react';

import { timings } from '../ui/timings';

/**
 * Loads what most customers open next while they look over the first screen, and not before that has come
 * to rest. Name the screens outside of the view: others begin anew.
 */
export const useNextScreens = (screens: readonly { preload: () => Promise<unknown> }[]): void =>
  useEffect(() => {
    const preload = () => screens.forEach((screen) => void screen.preload());
    const timer = setTimeout(preload, timings.time500);
    return () => clearTimeout(timer);
  }, [screens]);
