import { AppState } from 'react-native';

import { clock } from '../platform/clock';

/** The phone's clock may be set, and timers stand still while the app sleeps. */
const LONGEST_WAIT = 60_000;

/** Tells each time that one of the moments has passed, and may tell it once too often. */
export const watchMoments = (moments: readonly number[], tell: () => void): (() => void) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const wait = () => {
    const now = clock.now();
    const next = Math.min(now + LONGEST_WAIT, ...moments.filter((moment) => moment >= now));
    timer = setTimeout(
      () => {
        tell();
        wait();
      },
      next - now + 1,
    );
  };
  if (!moments.some(Number.isFinite)) return () => {};
  wait();
  // Whoever comes back to the app reads at once what holds now.
  const subscription = AppState.addEventListener('change', tell);
  return () => {
    clearTimeout(timer);
    subscription.remove();
  };
};
