import { AppState } from 'react-native';

import { clock } from '../platform/clock';

/**
 * The time is checked every minute, because the clock may be changed and timers pause while the app sleeps.
 */
const LONGEST_WAIT = 60_000;

/**
 * Calls `notify` after each of the `moments`. Also calls it at least once a minute, and when the app comes to
 * the front.
 */
export const notifyAtTimes = (moments: readonly number[], notify: () => void): (() => void) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const wait = () => {
    const now = clock.now();
    const next = Math.min(now + LONGEST_WAIT, ...moments.filter((moment) => moment >= now));
    timer = setTimeout(
      () => {
        notify();
        wait();
      },
      next - now + 1,
    );
  };
  if (!moments.some(Number.isFinite)) return () => {};
  wait();
  // Timers pause in the background, so a moment may have passed unnoticed.
  const subscription = AppState.addEventListener('change', notify);
  return () => {
    clearTimeout(timer);
    subscription.remove();
  };
};
