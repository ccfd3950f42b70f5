import { createEventChannel } from './eventChannel.web';
import type { PushDeeplink } from './pushNotificationBridge/contract';

/** What reaches the app from outside while it runs: tapped notifications and links. */
export const incomingEvents = createEventChannel<{
  push_with_deeplink: PushDeeplink | null | undefined;
  link: string;
}>();
