import { AppState } from 'react-native';

import { network } from '../platform/network';

const LONGEST_WAIT = 60_000;

/**
 * The pauses between the tries of something that keeps failing: each is twice as long as the one
 * before, and ends early when the connection returns or the app comes to the front.
 */
export const createBackoff = (firstWait = 1000) => {
  let wait = firstWait;
  let endWait = () => {};

  return {
    /** Calls once, after the next pause, in place of a call that still waits. */
    retry(attempt: () => void) {
      endWait();
      const go = () => {
        endWait();
        attempt();
      };
      let timer = setTimeout(go, wait);
      const goSoon = () => {
        clearTimeout(timer);
        // Not at once: a try that fails at once would subscribe again while listeners are being notified.
        timer = setTimeout(go);
      };
      const subscriptions = [
        network.subscribe(({ isConnected }) => {
          if (isConnected) goSoon();
        }),
        AppState.addEventListener('change', (appState) => {
          if (appState === 'active') goSoon();
        }),
      ];
      endWait = () => {
        endWait = () => {};
        clearTimeout(timer);
        subscriptions.forEach((subscription) => subscription.remove());
      };
      wait = Math.min(wait * 2, LONGEST_WAIT);
    },

    /** After a success, or when nobody wants it any more: the next failure begins with a short pause. */
    reset() {
      endWait();
      wait = firstWait;
    },
  };
};
