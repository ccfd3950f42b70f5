/*
 * Holds the state of store reviews in a React context: it combines crashes, engagement time and
 * the stored history of prompts and wishlist additions into yes-or-no answers, and requests the
 * review. The rules about the history are pure functions in `reviewHistory`, while this code
 * supplies the version, the time and the storage. The provider must be rendered inside those of
 * crash history and engagement time, whose hooks it calls.
 */
import type { ReactNode } from 'react';

import { createContext } from '../base/createContext';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { useStoredState } from '../base/storage/storedState';
import { clock } from '../platform/clock';
import { deviceInfo } from '../platform/deviceInfo';
import { ignoreErrors } from '../platform/ignoreErrors';
import { storeReview } from '../platform/storeReview';
import { EventType } from './analytics/events';
import { logAppEvent } from './analytics/logAppEvent';
import { useCrashlytics } from './crashHistory';
import { useEngagement } from './engagementTime';
import {
  hasFilledWishlist,
  INITIAL_STATE,
  wasPromptedInVersion,
  wasPromptedTooOften,
  withPrompt,
  withWishlistAddition,
} from './reviewHistory';

const MIN_ENGAGEMENT_TIME_IN_SECONDS = 900;
const MIN_NUMBER_OF_SESSIONS = 2;

/** Decides whether the customer may be asked for a store review, and asks. */
function useAppReviewState() {
  const { version } = deviceInfo;
  const { didCrashOnCurrentVersion } = useCrashlytics();
  const { getTotalEngagementTimeInSeconds, numberOfSessions } = useEngagement();
  const [stored, setAppReviewState, hydrated] = useStoredState(
    ELocalStorageKey.APP_REVIEW_STATE,
    INITIAL_STATE,
  );
  // A stored record may hold only some of the fields; the initial state fills in the others.
  const appReviewState = { ...INITIAL_STATE, ...stored };

  // Until the stored state is hydrated, this check and the next one answer `false`, as if there
  // had been no prompt.
  const wasUserPromptedInCurrentVersion = () =>
    hydrated && wasPromptedInVersion(appReviewState, version);
  const wasUserPromptedTooManyTimesThisYear = () =>
    hydrated && wasPromptedTooOften(appReviewState, clock.now());
  const isUserEligibleForReview = () =>
    !didCrashOnCurrentVersion &&
    !wasUserPromptedInCurrentVersion() &&
    !wasUserPromptedTooManyTimesThisYear();
  // The time is read through a function at each call, so it includes the running session, while
  // `numberOfSessions` is the value of the last render.
  const isEngagementCriteriaFullfiled = () =>
    numberOfSessions >= MIN_NUMBER_OF_SESSIONS &&
    getTotalEngagementTimeInSeconds() >= MIN_ENGAGEMENT_TIME_IN_SECONDS;
  const isWishlistCriteriaFullfilled = () => hydrated && hasFilledWishlist(appReviewState, version);

  const promptReview = () => {
    if (!hydrated) return;
    // Logged before the request, so the event counts attempts, including those that the store
    // declines.
    void logAppEvent(EventType.RatingsPrompted);
    void ignoreErrors(async () => {
      // If the store declines or the request throws, nothing is recorded, and the customer can be
      // asked again in this version.
      if (!(await storeReview.request())) return;
      // Works on `current` instead of `appReviewState`, which may be out of date once the request
      // has been answered.
      setAppReviewState((current) =>
        withPrompt({ ...INITIAL_STATE, ...current }, version, clock.now()),
      );
    });
  };

  const incrementCounterAddToWishlist = () => {
    if (!hydrated) return;
    setAppReviewState((current) => withWishlistAddition({ ...INITIAL_STATE, ...current }, version));
  };

  return {
    wasUserPromptedInCurrentVersion,
    wasUserPromptedTooManyTimesThisYear,
    isUserEligibleForReview,
    isEngagementCriteriaFullfiled,
    isWishlistCriteriaFullfilled,
    // Being eligible is required; after that, either long use or enough wishlist items will do.
    shouldPromptReviewOnProfile: () =>
      isUserEligibleForReview() &&
      (isEngagementCriteriaFullfiled() || isWishlistCriteriaFullfilled()),
    promptReview,
    incrementCounterAddToWishlist,
    appReviewState,
    setAppReviewState,
  };
}

const { Provider, useContext } = createContext<ReturnType<typeof useAppReviewState>>();

export const useAppReview = useContext;

export function AppReviewProvider({ children }: { children?: ReactNode }) {
  return <Provider value={useAppReviewState()}>{children}</Provider>;
}
