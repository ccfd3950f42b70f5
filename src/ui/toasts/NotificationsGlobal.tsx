import { NotificationsKey } from './notificationChannels';
import { Notifications } from './NotificationsHost';

/** Toasts that concern no single screen, over all of them. */
export function NotificationsGlobal() {
  return <Notifications notificationsKey={NotificationsKey.GLOBAL} />;
}
