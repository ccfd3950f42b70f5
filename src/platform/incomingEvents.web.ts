import { createEventChannel } from './eventChannel.web';
import type { PushDeeplink } from './pushNotificationBridge/contract';

/** What happens to the running app from outside: notifications and links are tapped, web pages are ended. */
export const incomingEvents = createEventChannel<{
  push_with_deeplink: PushDeeplink | null | undefined;
  link: string;
  'pages lost': undefined;
}>();
