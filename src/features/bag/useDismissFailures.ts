import { Variant } from '../../base/toast';
import type { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useNotification } from '../../ui/toasts/notifications';

/**
 * A failure stays on the screen, before all that follows it, until it is dismissed: the next change does
 * that. One that offers a button for another try is about something else.
 */
export const useDismissFailures = () => {
  const { notifications, dismissNotification } = useNotification();
  return (...channels: NotificationsKey[]) => {
    for (const channel of channels) {
      for (const { id, variant, onPress } of notifications[channel] ?? []) {
        if (variant === Variant.ERROR && !onPress) dismissNotification(channel, id);
      }
    }
  };
};
