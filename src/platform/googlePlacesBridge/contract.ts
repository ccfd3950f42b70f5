/** Positions in `predictionText`, counted from 0, the last one included. */
export type MatchedRange = { start: number; end: number };

export type PlacePrediction = {
  placeId: string;
  predictionText: string;
  matchedRanges: readonly MatchedRange[];
};

/** A piece of a place's address, such as its town, and what it counts as. */
export type AddressComponent = { longName: string; types: readonly string[] };

/** Predictions and details belong to one session, until it is reset. */
export type GooglePlacesBridge = {
  /** Failures carry `userInfo.NSLocalizedFailureReason`. */
  getPlacePredictions(
    query: string,
    countries: readonly string[],
    predictionTypes: readonly string[],
    refreshSession: boolean,
  ): Promise<readonly PlacePrediction[] | null | undefined>;
  getPlaceDetails(placeId: string): Promise<readonly AddressComponent[] | null | undefined>;
  resetSession(): void;
};
