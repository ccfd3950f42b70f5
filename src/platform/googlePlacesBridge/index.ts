import { NativeModules } from 'react-native';

import type { GooglePlacesBridge } from './contract';

const native: GooglePlacesBridge = NativeModules.GooglePlacesBridge;

export const googlePlacesBridge: GooglePlacesBridge = {
  getPlacePredictions: (query, countries, predictionTypes, refreshSession) =>
    native.getPlacePredictions(query, countries, predictionTypes, refreshSession),
  getPlaceDetails: (placeId) => native.getPlaceDetails(placeId),
  resetSession: () => native.resetSession(),
};
