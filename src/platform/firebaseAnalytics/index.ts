import {
  getAnalytics,
  logEvent,
  setUserId,
  setUserProperties,
  setUserProperty,
} from '@react-native-firebase/analytics';

import type { AnalyticsValue, FirebaseAnalytics } from './contract';

type Parameters = { readonly [name: string]: AnalyticsValue };

/** On Android, the library expects a number here, and would turn `true` into 0. */
const withNumericSession = (parameters: Parameters): Parameters =>
  parameters.extend_session === true ? { ...parameters, extend_session: 1 } : parameters;

// Each function calls `getAnalytics` itself, so that the app starts even if the service is missing.
export const firebaseAnalytics: FirebaseAnalytics = {
  logEvent: async (name, parameters) =>
    logEvent(getAnalytics(), name, parameters && withNumericSession(parameters)),
  logScreenView: async (screen) => logEvent(getAnalytics(), 'screen_view', screen),
  setUserId: (id) => setUserId(getAnalytics(), id),
  setUserProperty: (name, value) => setUserProperty(getAnalytics(), name, value),
  setUserProperties: (properties) => setUserProperties(getAnalytics(), properties),
  logCampaignDetails: async (campaign) => logEvent(getAnalytics(), 'campaign_details', campaign),
};
