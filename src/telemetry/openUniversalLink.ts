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

/** A click may lead to another one, and the last of them back to the first. */
const MOST_CLICKS = 5;

/** Where a link leads. The campaign or affiliate of the visit is recorded on the way, once. */
async function resolve(link: string, campaign?: CampaignAttribution): Promise<string> {
  let url = link;
  let campaignLink = link;
  let creditedTo = '';
  for (let clicks = 0; clicks <= MOST_CLICKS; clicks += 1) {
    if (isPartnerizeLinkOrPath(url)) {
      const click = await getPartnerizeClickData(url);
      // Without a reference nobody takes the place of the affiliate before.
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

/** The links that are on their way back into the app, without their scheme. */
const resolvedLinks = new Set<string>();

/** iPhones hand a link back with its spaces and bars encoded. */
const decoded = (path: string) => {
  try {
    return decodeURI(path);
  } catch {
    return path;
  }
};

/** Whether an incoming path is a resolved link, whose visit has been recorded. True once for each. */
export const consumeResolvedLink = (path: string): boolean => resolvedLinks.delete(decoded(path));

/**
 * Opens a web or click link inside the app: its destination leaves in the app's own scheme and comes
 * back as an incoming link, unless the customer doesn't wait for it any more. Never fails.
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
    // Any other address could leave the app or start another one, and comes from outside.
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
