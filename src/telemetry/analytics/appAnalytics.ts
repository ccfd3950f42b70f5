import { maskText } from '../../base/logs/masking';
import { firebaseAnalytics } from '../../platform/firebaseAnalytics';
import type {
  AnalyticsValue,
  CampaignDetails,
  FirebaseAnalytics,
} from '../../platform/firebaseAnalytics/contract';
import { installations } from '../../platform/installations';
import { quietly } from '../../platform/quietly';

type EventParameters = { readonly [name: string]: AnalyticsValue };

/** Links and the servers' words on a failure may hold what is nobody's business. */
const maskTexts = (parameters: EventParameters): EventParameters =>
  Object.fromEntries(
    Object.entries(parameters).map(([name, value]) => [
      name,
      typeof value === 'string' ? maskText(value) : value,
    ]),
  );

export const appAnalytics: FirebaseAnalytics = {
  logEvent: (name, parameters) =>
    quietly(() => firebaseAnalytics.logEvent(name, parameters && maskTexts(parameters))),
  logScreenView: (screen) => quietly(() => firebaseAnalytics.logScreenView(screen)),
  setUserId: (id) => quietly(() => firebaseAnalytics.setUserId(id)),
  setUserProperty: (name, value) => quietly(() => firebaseAnalytics.setUserProperty(name, value)),
  setUserProperties: (properties) => quietly(() => firebaseAnalytics.setUserProperties(properties)),
  logCampaignDetails: (campaign) => quietly(() => firebaseAnalytics.logCampaignDetails(campaign)),
};

export const initAnalyticsUserProperites = (properties: {
  readonly [name: string]: string | null;
}): Promise<void> =>
  quietly(async () => {
    const installationId = await installations.getId();
    await appAnalytics.setUserProperties({ installation_id: installationId, ...properties });
  });

export const logCampaignDetails = (campaign: CampaignDetails): Promise<void> =>
  appAnalytics.logCampaignDetails(campaign);
