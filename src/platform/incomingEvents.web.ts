import { createEventChannel } from './eventChannel.web';
import type { PushDeeplink } from './pushNotificationBridge/contract';

/** Notifications and links that are tapped while the app is running. */
export const incomingEvents = createEventChannel<{
  push_with_deeplink: PushDeeplink | null | undefined;
  link: string;
}>();
