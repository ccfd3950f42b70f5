/*
 * Tests the review prompt together with the crash history and engagement time that it depends on.
 * `launch` mounts all three providers as one start of the app, and the key-value store carries
 * state from one launch to the next within a test. `Date.now` stands still, so time passes only
 * through `passSeconds`, and `turn` plays the part of the phone by calling the captured app state
 * listener.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

import { answerNext, failNext } from '../platform/fake.web';
import { keyValueStore } from '../platform/keyValueStore';
import { record } from '../platform/record';
import { switches } from '../platform/switches.web';
import { AppReviewProvider, useAppReview } from './appReview';
import { CrashlyticsProvider, useCrashlytics } from './crashHistory';
import { EngagementProvider, useEngagement } from './engagementTime';

const VERSION = '5.1';
/**
 * Months count from 0, so this is 15 June 2030. A date in the middle of the year leaves room for
 * earlier prompts in the same year.
 */
const MIDSUMMER = new Date(2030, 5, 15).getTime();
/**
 * The default version differs from `VERSION`, so such a prompt counts towards the yearly limit but
 * not as a prompt in the current version.
 */
const promptOn = (date: Date, appVersion = '4.0') => ({ appVersion, dateUnixTime: date.getTime() });

const ENGAGEMENT = 'engagementTimeInSeconds';
const REVIEW = 'appReviewState';

let changeAppState: (state: AppStateStatus) => void;
let now: jest.SpyInstance;
let listen: jest.SpyInstance;

/**
 * `AppReviewProvider` must be the innermost one, because its state is built from the other two.
 */
function Holders({ children }: { children: ReactNode }) {
  return (
    <CrashlyticsProvider>
      <EngagementProvider>
        <AppReviewProvider>{children}</AppReviewProvider>
      </EngagementProvider>
    </CrashlyticsProvider>
  );
}

async function launch() {
  const { result } = renderHook(
    () => ({ crashes: useCrashlytics(), engagement: useEngagement(), review: useAppReview() }),
    { wrapper: Holders },
  );
  // Lets the pending reads of the store finish, so that tests don't see the state before it is
  // hydrated.
  await act(async () => {});
  return result;
}

const stored = async (key: string) => JSON.parse((await keyValueStore.getItem(key)) ?? 'null');
/**
 * The clock counts in milliseconds. Calls add up: 600 and then 5 seconds put it 605,000 ms ahead.
 */
const passSeconds = (seconds: number) =>
  switches.set({ clockAhead: switches.current.clockAhead + seconds * 1000 });
const turn = (state: AppStateStatus) => act(async () => changeAppState(state));

beforeEach(async () => {
  now = jest.spyOn(Date, 'now').mockReturnValue(MIDSUMMER);
  listen = jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
    // Keeps the most recently registered listener, so `turn` works only after a `launch`.
    changeAppState = listener;
    return { remove: () => {} };
  });
  switches.set({ clockAhead: 0, appVersion: VERSION });
  record.clear();
  // Without this, crashes, prompts and sessions stored by one test would change the next.
  await keyValueStore.clear();
});
afterEach(() => {
  now.mockRestore();
  listen.mockRestore();
});

test('a version that has crashed is stored once, and never asks for a review', async () => {
  // The first launch gets `true` and the second `false`, so the second can know of the crash only
  // from the store.
  answerNext('crashlytics.didCrashOnPreviousExecution', true, false);
  const first = await launch();
  expect(first.current.crashes.crashedAppVersions).toEqual([VERSION]);
  expect(first.current.review.isUserEligibleForReview()).toBe(false);

  const second = await launch();
  expect(second.current.crashes).toMatchObject({
    didCrashOnPreviousExecution: false,
    didCrashOnCurrentVersion: true,
    crashedAppVersions: [VERSION],
  });
});

test('a crash of an earlier version does not count', async () => {
  await keyValueStore.setItem('crashedAppVersions', '["4.0"]');
  const { current } = await launch();
  expect(current.crashes.didCrashOnCurrentVersion).toBe(false);
  expect(current.review.isUserEligibleForReview()).toBe(true);
});

test('a crash is assumed if the phone does not answer', async () => {
  failNext('crashlytics.didCrashOnPreviousExecution');
  const { current } = await launch();
  expect(current.crashes).toMatchObject({
    didCrashOnPreviousExecution: true,
    didCrashOnCurrentVersion: true,
  });
});

// The 5 seconds between "inactive" and "background" belong to no session: the total stays at 600
// seconds and one session. After the return to "active", 300 more seconds make 900, but the
// criteria also need a second session, which is counted only when the app leaves the foreground
// again.
test('the time of all sessions is added up, and each session is counted once', async () => {
  const app = await launch();
  passSeconds(600);
  await turn('inactive');
  passSeconds(5);
  await turn('background');
  expect(await stored(ENGAGEMENT)).toEqual({ timeInSeconds: 600, numberOfSessions: 1 });
  expect(app.current.engagement.getTotalEngagementTimeInSeconds()).toBe(600);

  await turn('active');
  passSeconds(300);
  expect(app.current.engagement.getTotalEngagementTimeInSeconds()).toBe(900);
  expect(app.current.review.isEngagementCriteriaFullfiled()).toBe(false);
  await turn('background');
  expect(await stored(ENGAGEMENT)).toEqual({ timeInSeconds: 900, numberOfSessions: 2 });
  expect(app.current.review.isEngagementCriteriaFullfiled()).toBe(true);

  act(() => app.current.engagement.resetEngagementState());
  expect(app.current.engagement.numberOfSessions).toBe(0);
});

// Both criteria start just below their limits, at 899 of 900 seconds and two wishlist items. The
// nine items of version 4.0 don't count, and one more item in the current version is enough. A
// single second then completes the engagement criteria too.
test('the profile asks for a review after long use, or after several wishlist items', async () => {
  const engagement = { timeInSeconds: 899, numberOfSessions: 2 };
  await keyValueStore.setItem(ENGAGEMENT, JSON.stringify(engagement));
  const counters = { [VERSION]: 2, '4.0': 9 };
  await keyValueStore.setItem(REVIEW, JSON.stringify({ counterAddToWishlistPerVersion: counters }));

  const app = await launch();
  expect(app.current.review.shouldPromptReviewOnProfile()).toBe(false);
  act(() => app.current.review.incrementCounterAddToWishlist());
  expect(app.current.review.isWishlistCriteriaFullfilled()).toBe(true);
  expect(app.current.review.shouldPromptReviewOnProfile()).toBe(true);

  passSeconds(1);
  expect(app.current.review.isEngagementCriteriaFullfiled()).toBe(true);
});

// The limit applies to the calendar year, not to the past twelve months: a prompt at 23:00 on 31
// December 2029 no longer counts in June 2030. A prompt in the same version rules out another one,
// even if it is two years old.
test.each([
  [
    'the app can ask again after three prompts this year',
    [1, 2, 3].map((month) => promptOn(new Date(2030, month))),
    true,
  ],
  [
    'the app does not ask again after four prompts this year',
    [1, 2, 3, 4].map((month) => promptOn(new Date(2030, month))),
    false,
  ],
  [
    'the app can ask again if one of four prompts was last year',
    [new Date(2029, 11, 31, 23), ...[1, 2, 3].map((month) => new Date(2030, month))].map((date) =>
      promptOn(date),
    ),
    true,
  ],
  ['the app does not ask twice in the same version', [promptOn(new Date(2028, 1), VERSION)], false],
  ['the app can ask if the stored record is broken', 'yes', true],
])('%s', async (_title, previousAppReviewPrompts, isEligible) => {
  await keyValueStore.setItem(REVIEW, JSON.stringify({ previousAppReviewPrompts }));
  const { current } = await launch();
  expect(current.review.isUserEligibleForReview()).toBe(isEligible);
});

// The three requests are declined, fail and succeed in turn. Only the last one uses up the prompt
// of this version, but the analytics event is logged for each of them, since it is sent before the
// store answers.
test('only a prompt that the app store has accepted is stored', async () => {
  answerNext('storeReview.request', false);
  const app = await launch();
  await act(async () => app.current.review.promptReview());
  failNext('storeReview.request');
  await act(async () => app.current.review.promptReview());
  expect(app.current.review.isUserEligibleForReview()).toBe(true);

  await act(async () => app.current.review.promptReview());
  expect(app.current.review.isUserEligibleForReview()).toBe(false);
  expect((await stored(REVIEW)).previousAppReviewPrompts).toEqual([
    { appVersion: VERSION, dateUnixTime: MIDSUMMER },
  ]);
  expect(record.of('firebaseAnalytics.logEvent')).toEqual(
    Array(3).fill(['ratings_prompted', undefined]),
  );
});
