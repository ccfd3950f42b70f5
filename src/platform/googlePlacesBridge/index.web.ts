import { fakeRequest, fakeCall } from '../fake.web';
import { fetchFromLocalShop } from '../localShop.web';
import type { AddressComponent, GooglePlacesBridge, PlacePrediction } from './contract';

const lostConnection = () =>
  Object.assign(new Error('No connection'), {
    userInfo: {
      NSLocalizedFailureReason:
        'Something went wrong with the connection to the Places API server.',
    },
  });

async function ask<Answer>(what: string, query: { readonly [name: string]: string }) {
  const text = await fetchFromLocalShop(`/shell/${what}`, query).catch((error: unknown) => {
    // `fetch` throws a `TypeError` if it can't reach the server.
    throw error instanceof TypeError ? lostConnection() : error;
  });
  const answer: Answer = JSON.parse(text);
  return answer;
}

export const googlePlacesBridge: GooglePlacesBridge = {
  getPlacePredictions: fakeRequest(
    'googlePlacesBridge.getPlacePredictions',
    (query: string, countries: readonly string[]) =>
      ask<PlacePrediction[]>('place-predictions', { query, countries: countries.join() }),
  ),
  getPlaceDetails: fakeRequest('googlePlacesBridge.getPlaceDetails', (placeId: string) =>
    ask<AddressComponent[]>('place-details', { placeId }),
  ),
  resetSession: fakeCall('googlePlacesBridge.resetSession'),
};
