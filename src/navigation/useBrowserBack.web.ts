import { useEffect } from 'react';

import { yieldToPaint } from '../base/yieldToPaint';
import { pressBackKey } from '../platform/backKey/index.web';
import { navigationRef } from './navigationRef';

const GUARD = 'korvel-back';

/**
 * Closes an open sheet or alert. On phones, `Modal` handles the back button itself. In browsers, it only
 * handles the Escape key.
 */
const closesSheet = (): boolean => {
  // `Modal` is rendered outside `#root`. A loading overlay has no `dialog` role: it closes by itself.
  const sheet = '[role="dialog"][aria-modal="true"]:not(#root *)';
  if (!document.querySelector(sheet)) return false;
  for (const type of ['keydown', 'keyup']) {
    window.dispatchEvent(new KeyboardEvent(type, { key: 'Escape' }));
  }
  return true;
};

/**
 * Makes the browser's back button act like a phone's: it closes the open sheet or screen, and leaves the page
 * only from the first screen. An extra history entry catches it, so the URL never shows what is open.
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
