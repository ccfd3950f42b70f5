/*
 * Adds up the seconds and sessions of app use in local storage and shares the figures through a
 * React context. A ref holds the start of the running session. Going active sets it; leaving the
 * foreground clears it and adds the elapsed time to the stored figures. The total combines the
 * stored seconds with those of the running session.
 */
import { useEffect, useRef, type ReactNode } from 'react';
import { AppState } from 'react-native';

import { createContext } from '../base/createContext';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { useStoredState } from '../base/storage/storedState';
import type { EngagementTime } from '../base/storage/storedValues';
import { clock } from '../platform/clock';

type EngagementState = {
  getTotalEngagementTimeInSeconds: () => number;
  resetEngagementState: () => void;
  numberOfSessions: number;
};

const NOTHING_YET: EngagementTime = { timeInSeconds: 0, numberOfSessions: 0 };

/**
 * Missing or non-numeric stored values become 0, so the sums can't turn into NaN.
 */
const figures = (stored: Partial<EngagementTime> | null): EngagementTime => ({
  timeInSeconds: Number(stored?.timeInSeconds) || 0,
  numberOfSessions: Number(stored?.numberOfSessions) || 0,
});

/**
 * Drops fractions: 2900 ms count as 2 seconds.
 */
const secondsSince = (moment: number) => Math.trunc((clock.now() - moment) / 1000);

/** Measures how long and how often the customer has used the app since it was installed. */
function useEngagementState(): EngagementState {
  const [stored, setStored, hydrated] = useStoredState(
    ELocalStorageKey.ENGAGEMENT_TIME_IN_SECONDS,
    NOTHING_YET,
  );
  const sessionStart = useRef<number>(undefined);

  // The listener reports changes only, so the session already running at mount needs its start set
  // here.
  useEffect(() => {
    sessionStart.current = clock.now();
  }, []);

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (appState) => {
      if (appState === 'active') sessionStart.current = clock.now();
      if (appState !== 'inactive' && appState !== 'background') return;

      // iOS reports "inactive" and then "background". The session ends with the first of them.
      const startedAt = sessionStart.current;
      // Cleared at once, so the second event finds no start and the session isn't counted twice.
      sessionStart.current = undefined;
      if (startedAt === undefined || !hydrated) return;
      const seconds = secondsSince(startedAt);
      // Starts from the latest stored figures, not from those of the render that added the
      // listener.
      setStored((current) => {
        const { timeInSeconds, numberOfSessions } = figures(current);
        return {
          timeInSeconds: timeInSeconds + seconds,
          numberOfSessions: numberOfSessions + 1,
        };
      });
    });
    return () => subscription.remove();
  }, [hydrated, setStored]);

  const { timeInSeconds, numberOfSessions } = figures(stored);
  return {
    // Computed at the time of the call, as a ref causes no render: 120 stored seconds and a start
    // 30.7 seconds ago give 150.
    getTotalEngagementTimeInSeconds: () =>
      timeInSeconds + (sessionStart.current === undefined ? 0 : secondsSince(sessionStart.current)),
    resetEngagementState: () => setStored(NOTHING_YET),
    numberOfSessions,
  };
}

const { Provider, useContext } = createContext<EngagementState>();

export const useEngagement = useContext;

export function EngagementProvider({ children }: { children?: ReactNode }) {
  return <Provider value={useEngagementState()}>{children}</Provider>;
}
