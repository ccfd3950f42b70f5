/*
 * Gathers the data and the handlers of the QA debug screen in one flat object. Small hooks supply
 * the review text, the Firebase debug switch and the storage buttons, and `useQADebugScreen` adds
 * customer, device, crash and engagement values. The engagement time is a copy in state, which
 * changes only when a handler refreshes or resets it.
 */
import { useEffect, useState } from 'react';

import { useSavedFilters } from '../features/listing/savedFilters';
import { crashlytics } from '../platform/crashlytics';
import { deviceInfo } from '../platform/deviceInfo';
import { settingsStore } from '../platform/settingsStore';
import { storeReview } from '../platform/storeReview';
import { useCustomer } from '../state/customer';
import { useAppReview } from '../telemetry/appReview';
import { useCrashlytics } from '../telemetry/crashHistory';
import { useEngagement } from '../telemetry/engagementTime';
import { INITIAL_STATE } from '../telemetry/reviewHistory';
import { NotificationsKey } from '../ui/toasts/notificationChannels';
import { useNotification } from '../ui/toasts/notifications';
import { formatEngagementTime } from './formatEngagementTime';
import { createStorageActions } from './storageActions';

const FIREBASE_DEBUG = 'firebase_debug_enabled';

const mark = (holds: boolean) => (holds ? '✅' : '❌');

/**
 * The first lines are fixed text that explains the rules. The marks below them come from the
 * review hook and are computed again at each render.
 */
function useReviewStatus() {
  const review = useAppReview();
  const [isAvailable, setIsAvailable] = useState(false);
  useEffect(() => {
    // Until the answer arrives, and also if the check fails, the state stays false and the text
    // shows ❌.
    storeReview.isAvailable().then(setIsAvailable, () => {});
  }, []);

  return [
    'User eligible for review if',
    '- no crashes this version',
    "- didn't prompt this version",
    "- didn't prompt +3x this year",
    `Is eligible: ${mark(review.isUserEligibleForReview())}`,
    '',
    `Will prompt when going to profile? ${mark(review.shouldPromptReviewOnProfile())}`,
    `Engagement criteria: ${mark(review.isEngagementCriteriaFullfiled())}`,
    `Wishlist criteria: ${mark(review.isWishlistCriteriaFullfilled())}`,
    '',
    `Is InAppReview service available? ${mark(isAvailable)}`,
  ].join('\n');
}

function useFirebaseDebug() {
  // The setting is the text 'true' or 'false', not a boolean, so test it with `=== 'true'`: the
  // text 'false' is truthy. The function makes React read the store at the first render only.
  const [isFirebaseDebugEnabled, setEnabled] = useState(
    () => settingsStore.get(FIREBASE_DEBUG) ?? 'false',
  );
  const toggleFirebaseDebug = () => {
    const next = isFirebaseDebugEnabled === 'true' ? 'false' : 'true';
    // The store keeps the choice, and the state makes the screen render it. Changing just one of
    // them would let the two differ.
    settingsStore.set(FIREBASE_DEBUG, next);
    setEnabled(next);
  };
  return { isFirebaseDebugEnabled, toggleFirebaseDebug };
}

function useStorageActions() {
  // If both hooks return a member of the same name, the one from `useSavedFilters` wins.
  const holders = { ...useCustomer(), ...useSavedFilters() };
  const { addNotification } = useNotification();
  return createStorageActions(holders).map(({ title, run, message }) => ({
    title,
    onPress: () => {
      // The second callback handles a rejected `run`: no toast appears, and the rejection doesn't
      // stay unhandled.
      run().then(
        () => addNotification(NotificationsKey.GLOBAL, { message }),
        () => {},
      );
    },
  }));
}

export function useQADebugScreen() {
  const { customerId } = useCustomer();
  const crashes = useCrashlytics();
  const review = useAppReview();
  const engagement = useEngagement();
  const [engagementTime, setEngagementTime] = useState('00:00:00');

  return {
    customerId,
    installer: deviceInfo.installer,
    appVersion: deviceInfo.version,
    isIos: deviceInfo.platform === 'ios',
    crashes,
    forceCrash: () => crashlytics.crash(),
    review,
    reviewStatus: useReviewStatus(),
    resetReviewState: () => review.setAppReviewState(INITIAL_STATE),
    numberOfSessions: engagement.numberOfSessions,
    engagementTime,
    // The total is read at the moment of the call, so the shown time stands still until the next
    // refresh.
    refreshEngagementTime: () =>
      setEngagementTime(formatEngagementTime(engagement.getTotalEngagementTimeInSeconds())),
    resetEngagement: () => {
      // The shown time must be reset too, because it doesn't follow the engagement state by
      // itself.
      setEngagementTime('00:00:00');
      engagement.resetEngagementState();
    },
    ...useFirebaseDebug(),
    storageActions: useStorageActions(),
  };
}
