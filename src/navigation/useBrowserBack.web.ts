import { useEffect } from 'react';

import { afterTouch } from '../base/afterTouch';
import { navigationRef } from './navigationRef';

const GUARD = 'korvel-back';

/** What lies over the screens closes first. It knows the phone's back button as the Escape key here. */
const closesSheet = (): boolean => {
  // What only shows that something loads covers the screen, too, but closes by itself.
  // A sheet that has opened another screen waits beneath it, and may be seen until that one is drawn.
  const sheet = '[role="dialog"][aria-modal="true"]:not([inert] *, [aria-hidden="true"] *)';
  if (!document.querySelector(sheet)) return false;
  for (const type of ['keydown', 'keyup']) {
    window.dispatchEvent(new KeyboardEvent(type, { key: 'Escape' }));
  }
  return true;
};

/**
 * The browser's back button stands in for the phone's: it closes the open sheet or screen, and the page
 * only from the first screen. One entry above the page's own catches it, so the address never shows what is open.
 */
export const useBrowserBack = (): void => {
  useEffect(() => {
    const keepGuard = () => {
      if (window.history.state !== GUARD && navigationRef.canGoBack()) {
        window.history.pushState(GUARD, '');
      }
    };
    const handleBack = () => {
      if (navigationRef.isReady() && navigationRef.canGoBack()) {
        if (!closesSheet()) navigationRef.goBack();
        keepGuard();
      }
    };
    keepGuard();
    window.addEventListener('popstate', handleBack);
    const keepGuardLater = () => void Promise.resolve(afterTouch()).then(keepGuard);
    const stopWatching = navigationRef.addListener('state', keepGuardLater);
    return () => {
      window.removeEventListener('popstate', handleBack);
      stopWatching();
    };
  }, []);
};
