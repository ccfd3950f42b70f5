import { errorToText } from '../base/logs/errorText';
import { logFailure } from '../base/logs/logFailure';
import { ELogsPhase } from '../base/logs/logNames';
import { maskText } from '../base/logs/masking';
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
import { logCampaignDetailsFromPath, type CampaignAttribution } from './logCampaignDetailsFromPath';
import { WEB_ORIGIN } from './webHosts';

const ACTION = 'openUniversalLink';

/** Ends a circle of click links that lead to each other. */
const MOST_CLICKS = 5;

/** Finds out where a link leads. On the way, records the campaign and the affiliate once. */
async function resolve(link: string, campaign?: CampaignAttribution): Promise<string> {
  let url = link;
  let campaignLink = link;
  let creditedTo = '';
  for (let clicks = 0; clicks <= MOST_CLICKS; clicks += 1) {
    if (isPartnerizeLinkOrPath(url)) {
      const click = await getPartnerizeClickData(url);
      // If a click names no affiliate, the previous one stays.
      if (click.clickref && click.clickref !== creditedTo) {
        creditedTo = click.clickref;
        void setCommissionIds({ partnerize: creditedTo });
      }
      url = click.destination;
      campaignLink = click.destinationFull;
    } else if (isBrazeLinkOrPath(url)) {
      url = await getBrazeDeepLink(url);
      campaignLink = url;
    } else {
      void logCampaignDetailsFromPath(campaignLink, campaign, creditedTo);
      return clicks === 0 ? new URL(sanitize(url), WEB_ORIGIN).href : url;
    }
  }
  throw new Error('The link leads in a circle');
}

/** Links that the app has resolved and is sending to itself, without their scheme. */
const resolvedLinks = new Set<string>();

/** iOS encodes spaces and vertical bars when it hands a link back. */
const decoded = (path: string) => {
  try {
    return decodeURI(path);
  } catch {
    return path;
  }
};

/** True once for each link that the app has sent to itself. The link's campaign has already been recorded. */
export const consumeResolvedLink = (path: string): boolean => resolvedLinks.delete(decoded(path));

/**
 * Finds out where a web or click link leads, and opens that page in the app if the customer still waits.
 * Never fails.
 */
export async function openUniversalLink(
  link: string,
  campaign?: CampaignAttribution,
  isAwaited: () => boolean = () => true,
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
    // Opens only the app's own links. Other URLs could lead out of the app or start another one.
    const isOurs = url.startsWith(`${DEEPLINK_SCHEMA}:`) && (await openUrl.canOpen(url));
    if (!isAwaited() || !isOurs) {
      report('warning');
      return;
    }
    const path = decoded(url.replace(`${DEEPLINK_SCHEMA}://`, ''));
    resolvedLinks.add(path);
    await openUrl.open(url).catch((error: unknown) => {
      resolvedLinks.delete(path);
      throw error;
    });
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
