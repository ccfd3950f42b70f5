import type { Subscription } from '../subscription';

/** The data of a tapped notification. */
export type PushDeeplink = {
  uri?: string;
  source?: string;
  medium?: string;
  campaignId?: string;
};

export type PushNotificationBridge = {
  /** The notification whose tap started the app, if any. */
  getInitialDeeplink(): Promise<PushDeeplink | null | undefined>;
  requestPushNotificationsPermission(): Promise<boolean>;
  /** -1 not determined, 0 denied, 1 authorized, 2 provisional, 3 ephemeral. */
  hasPermission(): Promise<number>;
  /** Calls `listener` when a notification is tapped while the app is running. */
  addListener(
    name: 'push_with_deeplink',
    listener: (payload: PushDeeplink | null | undefined) => void,
  ): Subscription;
};
