import type { Suggestions } from './suggestions';

/** The state of the search screen. It stays the same until there is an answer to the newest text. */
export type SearchProgress = {
  /** Shows recent searches and products until the first typed text has been answered. */
  shouldDisplayZeroState: boolean;
  suggestions: Suggestions | undefined;
};

type Seen = {
  query: string | undefined;
  isLoading: boolean;
  /** The answer to `query`. Undefined after a failure, and for a single letter, which isn't searched for. */
  answer: Suggestions | null | undefined;
  /** Other departments or designers are still loading. They are shown if there are no suggestions. */
  areAlternativesLoading: boolean;
};

const isEmpty = (answer: Suggestions | null | undefined) =>
  !answer?.brandCategoryMetadata?.length && !answer?.categoryBrandMetadata?.length;

export const noSearch: SearchProgress = { shouldDisplayZeroState: true, suggestions: undefined };

export const nextSearchProgress = (
  previous: SearchProgress,
  { query, isLoading, answer, areAlternativesLoading }: Seen,
): SearchProgress => {
  if (!query) {
    return noSearch;
  }
  if (isLoading) {
    return previous;
  }
  if (!previous.shouldDisplayZeroState && areAlternativesLoading && isEmpty(answer)) {
    return previous;
  }
  const suggestions = answer ?? previous.suggestions;
  return previous.shouldDisplayZeroState || suggestions !== previous.suggestions
    ? { shouldDisplayZeroState: false, suggestions }
    : previous;
};
