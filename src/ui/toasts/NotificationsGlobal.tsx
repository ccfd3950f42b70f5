import { NotificationsKey } from './notificationChannels';
import { Notifications } from './NotificationsHost';

/** Shows toasts that don't belong to a single screen, above all screens. */
export function NotificationsGlobal() {
  return <Notifications notificationsKey={NotificationsKey.GLOBAL} />;
}
