import type { CampaignDetails } from '../platform/firebaseAnalytics/contract';
import { setCommissionIds } from './affiliate';
import { appAnalytics, logCampaignDetails } from './analytics/appAnalytics';
import { getCampaignParams } from './campaignParams';

export type CampaignAttribution = Omit<CampaignDetails, 'cp1'>;

const UNKNOWN = 'N/A';

/**
 * Reports the link's campaign, or else `defaultCampaign`, and stores the link's affiliate. `creditedTo` is an
 * affiliate that is already stored.
 */
export async function logCampaignDetailsFromPath(
  link: string,
  defaultCampaign?: CampaignAttribution,
  creditedTo?: string,
): Promise<void> {
  const params = getCampaignParams(link);
  const { gclid } = params;
  // A link may name an affiliate of each network, but only one affiliate can be stored.
  if (params.siteID) void setCommissionIds({ rakuten: params.siteID });
  else if (params.clickref && params.clickref !== creditedTo) {
    void setCommissionIds({ partnerize: params.clickref });
  }
  if (gclid) void appAnalytics.setUserProperty('last_gclid', gclid);

  const namesCampaign =
    gclid ||
    params.utm_source ||
    params.utm_medium ||
    params.utm_campaign ||
    params.utm_term ||
    params.utm_content;
  if (namesCampaign) {
    await logCampaignDetails({
      source: params.utm_source || UNKNOWN,
      medium: params.utm_medium || UNKNOWN,
      campaign: params.utm_campaign || UNKNOWN,
      ...(params.utm_term && { term: params.utm_term }),
      ...(params.utm_content && { content: params.utm_content }),
      ...(gclid && { aclid: gclid }),
    });
  } else if (defaultCampaign) {
    await logCampaignDetails(defaultCampaign);
  }
}
