import { openPush } from '../features/onboarding/openPush';
import { PushModule } from '../features/onboarding/pushModule';
import { EventType } from '../telemetry/analytics/events';

/** Records the notification that started the app, and opens its link. */
export const openStartPush = async (): Promise<void> =>
  openPush(await PushModule.getInitialDeeplink().catch(() => null), {
    action: 'Open push notification on cold start',
    event: EventType.BrazeCampaignNotificationAppStart,
  });
