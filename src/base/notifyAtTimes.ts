import { AppState } from 'react-native';

import { clock } from '../platform/clock';

/** The phone's clock may be set, and timers stand still while the app sleeps. */
const LONGEST_WAIT = 60_000;

/** Notifies each time that one of the moments has passed, and perhaps once too often. */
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
  // Whoever comes back to the app reads at once what holds now.
  const subscription = AppState.addEventListener('change', notify);
  return () => {
    clearTimeout(timer);
    subscription.remove();
  };
};
