/*
 * Puts a wrapper with the same `FirebaseAnalytics` contract around the platform's client. Its
 * methods run inside `ignoreErrors`, and texts among an event's parameters are masked before they
 * are handed on. The two functions at the end go through this wrapper, not to the client directly.
 */
import { maskText } from '../../base/logs/masking';
import { firebaseAnalytics } from '../../platform/firebaseAnalytics';
import type {
  AnalyticsValue,
  CampaignDetails,
  FirebaseAnalytics,
} from '../../platform/firebaseAnalytics/contract';
import { ignoreErrors } from '../../platform/ignoreErrors';
import { installations } from '../../platform/installations';

type EventParameters = { readonly [name: string]: AnalyticsValue };

/** Links and the servers' error messages may contain personal data. */
const maskTexts = (parameters: EventParameters): EventParameters =>
  Object.fromEntries(
    Object.entries(parameters).map(([name, value]) => [
      name,
      typeof value === 'string' ? maskText(value) : value,
    ]),
  );

export const appAnalytics: FirebaseAnalytics = {
  // Missing parameters are passed on as undefined, because `Object.entries` in `maskTexts` would
  // throw on them.
  logEvent: (name, parameters) =>
    ignoreErrors(() => firebaseAnalytics.logEvent(name, parameters && maskTexts(parameters))),
  logScreenView: (screen) => ignoreErrors(() => firebaseAnalytics.logScreenView(screen)),
  setUserId: (id) => ignoreErrors(() => firebaseAnalytics.setUserId(id)),
  setUserProperty: (name, value) =>
    ignoreErrors(() => firebaseAnalytics.setUserProperty(name, value)),
  setUserProperties: (properties) =>
    ignoreErrors(() => firebaseAnalytics.setUserProperties(properties)),
  logCampaignDetails: (campaign) =>
    ignoreErrors(() => firebaseAnalytics.logCampaignDetails(campaign)),
};

export const initAnalyticsUserProperites = (properties: {
  readonly [name: string]: string | null;
}): Promise<void> =>
  ignoreErrors(async () => {
    // If the id can't be fetched, the other properties aren't set either, as the call below is
    // never reached.
    const installationId = await installations.getId();
    // The spread comes last, so an `installation_id` among the given properties replaces the
    // fetched one.
    await appAnalytics.setUserProperties({ installation_id: installationId, ...properties });
  });

export const logCampaignDetails = (campaign: CampaignDetails): Promise<void> =>
  appAnalytics.logCampaignDetails(campaign);
