import { DEEPLINK_SCHEMA } from '../navigation/routes';
import { monitoring } from '../platform/monitoring';
import { openUrl } from '../platform/openUrl';
import { setCommissionIds } from './affiliate';
import { sanitize } from './campaignParams';
import {
  getBrazeDeepLink,
  getPartnerizeClickData,
  isBrazeLinkOrPath,
  isPartnerizeLinkOrPath,
} from './clickLinks';
import { errorToText } from './errorText';
import { logCampaignDetailsFromPath, type CampaignAttribution } from './logCampaignDetailsFromPath';
import { logFailure } from './logFailure';
import { ELogsPhase } from './logNames';
import { maskText } from './masking';
import { WEB_ORIGIN } from './webHosts';

const ACTION = 'openUniversalLink';

/** Where a link leads. What it tells about its campaign is recorded on the way. */
async function resolve(link: string, campaign?: CampaignAttribution): Promise<string> {
  if (isPartnerizeLinkOrPath(link)) {
    const click = await getPartnerizeClickData(link);
    // Without a reference nobody takes the place of the affiliate before.
    if (click.clickref) void setCommissionIds({ partnerize: click.clickref });
    void logCampaignDetailsFromPath(click.destinationFull, campaign);
    return click.destination;
  }
  if (isBrazeLinkOrPath(link)) {
    const destination = await getBrazeDeepLink(link);
    void logCampaignDetailsFromPath(destination, campaign);
    return destination;
  }
  void logCampaignDetailsFromPath(link, campaign);
  return new URL(sanitize(link), WEB_ORIGIN).href;
}

/**
 * Opens a web or click link inside the app: its destination leaves in the app's own scheme and comes
 * back as an incoming link. Never fails.
 */
export async function openUniversalLink(
  link: string,
  campaign?: CampaignAttribution,
): Promise<void> {
  let url = '';
  const report = (linkingState: 'success' | 'warning' | 'error', error?: string) =>
    monitoring.addAction(ACTION, {
      linking_state: linkingState,
      link: maskText(link),
      url: maskText(url),
      ...(error !== undefined && { error }),
      ...campaign,
    });

  try {
    url = await resolve(link, campaign);
    url = sanitize(url).replace(/^https(?=:)/i, DEEPLINK_SCHEMA);
    // Anything else would leave the app, or start another one, at a stranger's wish.
    if (!url.startsWith(`${DEEPLINK_SCHEMA}:`) || !(await openUrl.canOpen(url))) {
      report('warning');
      return;
    }
    await openUrl.open(url);
    report('success');
  } catch (failure) {
    logFailure('openUniversalLink went wrong', failure, {
      level: 'info',
      phase: ELogsPhase.DEEPLINK,
      extra: { link, url },
    });
    report('error', errorToText(failure));
  }
}
