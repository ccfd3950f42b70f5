import { createEventBuffer } from '../../platform/eventBuffer';
import { pushNotificationBridge } from '../../platform/pushNotificationBridge';
import type { PushDeeplink } from '../../platform/pushNotificationBridge/contract';

export const PushSource = { Braze: 'Braze', Firebase: 'Firebase' } as const;

const statusNames: Readonly<Record<number, string>> = {
  [-1]: 'notDetermined',
  0: 'denied',
  1: 'authorized',
  2: 'provisional',
  3: 'ephemeral',
};

const tappedPushes = createEventBuffer<PushDeeplink | null | undefined>((listener) =>
  pushNotificationBridge.addListener('push_with_deeplink', listener),
);

export const PushModule = {
  getInitialDeeplink: () => pushNotificationBridge.getInitialDeeplink(),
  requestPushNotificationsPermission: () =>
    pushNotificationBridge.requestPushNotificationsPermission(),
  hasPermission: () => pushNotificationBridge.hasPermission(),
  /** Returns a function that ends the subscription. */
  onPushWithDeeplink: tappedPushes.read,
  analyticsStatus: (status: number): string => statusNames[status] ?? 'notDetermined',
};
