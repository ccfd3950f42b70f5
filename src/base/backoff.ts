import { AppState } from 'react-native';

import { network } from '../platform/network';

const LONGEST_WAIT = 60_000;

/** Exponential backoff. A pause ends early when the connection returns or the app comes to the front. */
export const createBackoff = (firstWait = 1000) => {
  let wait = firstWait;
  let endWait = () => {};

  return {
    /**
     * Calls `attempt` after the next pause, and tells it whether the pause has ended early. Replaces an earlier call
     * that is still waiting.
     */
    retry(attempt: (isEarly: boolean) => void) {
      endWait();
      const go = (isEarly: boolean) => {
        endWait();
        attempt(isEarly);
      };
      let timer = setTimeout(go, wait, false);
      const goSoon = () => {
        clearTimeout(timer);
        // Starts after all listeners have been called, because `attempt` may add new ones.
        timer = setTimeout(go, 0, true);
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

    /** Cancels a waiting call. The next pause is as short as the first one. */
    reset() {
      endWait();
      wait = firstWait;
    },
  };
};
