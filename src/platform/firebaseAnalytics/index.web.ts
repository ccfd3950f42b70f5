import { fakeRequest } from '../fake.web';
import type { FirebaseAnalytics } from './contract';

const taken = () => {};

export const firebaseAnalytics: FirebaseAnalytics = {
  logEvent: fakeRequest('firebaseAnalytics.logEvent', taken),
  logScreenView: fakeRequest('firebaseAnalytics.logScreenView', taken),
  setUserId: fakeRequest('firebaseAnalytics.setUserId', taken),
  setUserProperty: fakeRequest('firebaseAnalytics.setUserProperty', taken),
  setUserProperties: fakeRequest('firebaseAnalytics.setUserProperties', taken),
  logCampaignDetails: fakeRequest('firebaseAnalytics.logCampaignDetails', taken),
};
