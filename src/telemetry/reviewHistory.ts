import { toRecord, toArray } from '../base/logs/unknownRecord';
import type { AppReviewState } from '../base/storage/storedValues';

const MAX_AMOUNT_OF_PROMPTS_PER_YEAR = 3;
const MIN_ADD_TO_WISHLIST_COUNTER_FOR_PROMPT = 3;

export const INITIAL_STATE: AppReviewState = {
  previousAppReviewPrompts: [],
  counterAddToWishlistPerVersion: {},
};

/**
 * Completes the stored record: an earlier version of the app may have stored less, or the data may be
 * damaged.
 */
export function readReviewState(stored: unknown): AppReviewState {
  const { previousAppReviewPrompts, counterAddToWishlistPerVersion } = toRecord(stored);
  return {
    previousAppReviewPrompts: toArray(previousAppReviewPrompts)
      .map(toRecord)
      .map(({ appVersion, dateUnixTime }) => ({
        appVersion: String(appVersion),
        dateUnixTime: Number(dateUnixTime),
      })),
    counterAddToWishlistPerVersion: Object.fromEntries(
      Object.entries(toRecord(counterAddToWishlistPerVersion)).map(([version, count]) => [
        version,
        Number(count) || 0,
      ]),
    ),
  };
}

export const wasPromptedInVersion = (state: AppReviewState, version: string) =>
  state.previousAppReviewPrompts.some(({ appVersion }) => appVersion === version);

export function wasPromptedTooOften(state: AppReviewState, now: number) {
  const year = new Date(now).getFullYear();
  const promptsThisYear = state.previousAppReviewPrompts.filter(
    ({ dateUnixTime }) => new Date(dateUnixTime).getFullYear() === year,
  );
  return promptsThisYear.length > MAX_AMOUNT_OF_PROMPTS_PER_YEAR;
}

export const hasFilledWishlist = (state: AppReviewState, version: string) =>
  (state.counterAddToWishlistPerVersion[version] ?? 0) >= MIN_ADD_TO_WISHLIST_COUNTER_FOR_PROMPT;

export const withPrompt = (
  state: AppReviewState,
  version: string,
  now: number,
): AppReviewState => ({
  ...state,
  previousAppReviewPrompts: [
    ...state.previousAppReviewPrompts,
    { appVersion: version, dateUnixTime: now },
  ],
});

export const withWishlistAddition = (state: AppReviewState, version: string): AppReviewState => ({
  ...state,
  counterAddToWishlistPerVersion: {
    ...state.counterAddToWishlistPerVersion,
    [version]: (state.counterAddToWishlistPerVersion[version] ?? 0) + 1,
  },
});
