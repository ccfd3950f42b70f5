import { useEffect } from 'react';

import { yieldToPaint } from '../base/yieldToPaint';
import { pressBackKey } from '../platform/backKey/index.web';
import { navigationRef } from './navigationRef';

const GUARD = 'korvel-back';

/**
 * Closes an open sheet by simulating the Escape key, because `ModalBottomSheet` ignores the browser's back
 * button. Returns false if none is open.
 */
const closesSheet = (): boolean => {
  // Matches an open `ModalBottomSheet`, but not a loading overlay, which closes by itself.
  const sheet = '[role="dialog"][aria-modal="true"]:not(#root *)';
  if (!document.querySelector(sheet)) return false;
  for (const type of ['keydown', 'keyup']) {
    window.dispatchEvent(new KeyboardEvent(type, { key: 'Escape' }));
  }
  return true;
};

/**
 * Makes the browser's back button act like a phone's: it closes the open sheet or screen. On the first
 * screen, it leaves the page. An extra entry in the browser's history catches each press, so the URL stays
 * the same.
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
