import { ELogsPhase } from '../../base/logs/logNames';
import { maskText } from '../../base/logs/masking';
import { openLink } from '../../navigation/openLink';
import { deviceInfo } from '../../platform/deviceInfo';
import { monitoring } from '../../platform/monitoring';
import type { PushDeeplink } from '../../platform/pushNotificationBridge/contract';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';

type PushReport = {
  /** The name of the action in monitoring. */
  action: string;
  /** The event in analytics; missing if analytics doesn't count this notification. */
  event?:
    typeof EventType.BrazeCampaignNotification | typeof EventType.BrazeCampaignNotificationAppStart;
};

/** Records a tapped notification, and opens its link. */
export const openPush = (
  push: PushDeeplink | null | undefined,
  { action, event }: PushReport,
): void => {
  const attributes = { phase: ELogsPhase.BRAZE, device_id: deviceInfo.uniqueId };
  if (!push?.uri) {
    monitoring.addAction(action, { success: false, ...attributes });
    return;
  }
  // Used if the link itself names no campaign.
  const campaign = {
    source: push.source ?? '',
    medium: push.medium ?? '',
    campaign: push.campaignId ?? '',
  };
  const loggedLink = maskText(push.uri);
  monitoring.addAction(action, {
    success: true,
    ...attributes,
    deeplink: loggedLink,
    defaultCampaignDetails: campaign,
  });
  if (event) {
    void logAppEvent(event, { ...campaign, link: loggedLink });
  }
  openLink(push.uri, campaign);
};
