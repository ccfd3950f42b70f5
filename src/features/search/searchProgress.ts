import type { Suggestions } from './suggestions';

/** What the search screen shows. It stays the same while the newest text is being searched for. */
export type SearchProgress = {
  /** Shows recent searches and products while the text is empty and during the first search. */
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
