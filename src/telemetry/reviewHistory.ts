import type { AppReviewState } from '../base/storage/storedValues';

const MAX_AMOUNT_OF_PROMPTS_PER_YEAR = 3;
const MIN_ADD_TO_WISHLIST_COUNTER_FOR_PROMPT = 3;

export const INITIAL_STATE: AppReviewState = {
  previousAppReviewPrompts: [],
  counterAddToWishlistPerVersion: {},
};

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
