/** Positions in `predictionText`, counted from 0. `end` is the last matched character. */
export type MatchedRange = { start: number; end: number };

export type PlacePrediction = {
  placeId: string;
  predictionText: string;
  matchedRanges: readonly MatchedRange[];
};

/** A part of a place's address, such as the town. `types` says which part it is. */
export type AddressComponent = { longName: string; types: readonly string[] };

/** Predictions and details belong to one session, until `resetSession` ends it. */
export type GooglePlacesBridge = {
  /** Errors contain their reason in `userInfo.NSLocalizedFailureReason`. */
  getPlacePredictions(
    query: string,
    countries: readonly string[],
    predictionTypes: readonly string[],
    refreshSession: boolean,
  ): Promise<readonly PlacePrediction[] | null | undefined>;
  getPlaceDetails(placeId: string): Promise<readonly AddressComponent[] | null | undefined>;
  resetSession(): void;
};
