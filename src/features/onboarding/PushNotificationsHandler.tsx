import { useEffect } from 'react';

import { deviceInfo } from '../../platform/deviceInfo';
import type { PushDeeplink } from '../../platform/pushNotificationBridge/contract';
import { EventType } from '../../telemetry/analytics/events';
import { openPush } from './openPush';
import { PushModule, PushSource } from './pushModule';
import { registerDevice } from './registerDevice';

const handlePush = (push: PushDeeplink | null | undefined) =>
  openPush(push, {
    action: 'Open push notification',
    event: push?.source === PushSource.Braze ? EventType.BrazeCampaignNotification : undefined,
  });

/** Renders nothing. Opens the link of a notification that is tapped while the app is running. */
export const PushNotificationsHandler = () => {
  useEffect(() => {
    if (deviceInfo.platform === 'android') {
      void registerDevice();
    }
    return PushModule.onPushWithDeeplink(handlePush);
  }, []);
  return null;
};
