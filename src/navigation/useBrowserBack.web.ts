import { useEffect } from 'react';

import { yieldToPaint } from '../base/yieldToPaint';
import { pressBackKey } from '../platform/backKey/index.web';
import { navigationRef } from './navigationRef';

const GUARD = 'korvel-back';

/** A phone's sheets and alerts lie over the page and close by themselves. Here they know the Escape key. */
const closesSheet = (): boolean => {
  // What only shows that something loads covers the screen, too, but closes by itself.
  const sheet = '[role="dialog"][aria-modal="true"]:not(#root *)';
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
        if (!closesSheet() && !pressBackKey()) navigationRef.goBack();
        keepGuard();
      }
    };
    keepGuard();
    window.addEventListener('popstate', handleBack);
    const keepGuardLater = () => void Promise.resolve(yieldToPaint()).then(keepGuard);
    const stopWatching = navigationRef.addListener('state', keepGuardLater);
    return () => {
      window.removeEventListener('popstate', handleBack);
      stopWatching();
    };
  }, []);
};
