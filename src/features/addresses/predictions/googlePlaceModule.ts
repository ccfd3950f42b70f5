import { googlePlacesBridge } from '../../../platform/googlePlacesBridge';

export enum EPredictionType {
  STREET_ADDRESS = 'address',
}

/** The error text of iOS if the phone can't reach the place service. */
export enum SuppressedErrorMessages {
  API_CONNECTION_ERROR = 'Something went wrong with the connection to the Places API server.',
}

type PredictionQuery = {
  query: string;
  countries: readonly string[];
  predictionTypes: readonly EPredictionType[];
  refreshSession?: boolean;
};

export const googlePlaceModule = {
  getPlacePredictions: ({
    query,
    countries,
    predictionTypes,
    refreshSession = false,
  }: PredictionQuery) =>
    googlePlacesBridge.getPlacePredictions(query, countries, predictionTypes, refreshSession),
  getPlaceDetails: ({ placeId }: { placeId: string }) =>
    googlePlacesBridge.getPlaceDetails(placeId),
  resetSession: googlePlacesBridge.resetSession,
};
