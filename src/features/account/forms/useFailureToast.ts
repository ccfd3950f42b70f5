import { useTranslation } from '../../../i18n/useTranslation';
import type { NotificationsKey } from '../../../state/notificationChannels';
import { useNotification } from '../../../state/notifications';
import { Variant } from '../../../state/toast';

/** Says why a form was not accepted. Only the newest word counts: an older one would hide it. */
export const useFailureToast = (channel: NotificationsKey) => {
  const { t } = useTranslation();
  const { addNotification, dismissAllNotifications } = useNotification();
  return (message: string, onDismissed?: () => void) => {
    dismissAllNotifications(channel);
    addNotification(channel, {
      variant: Variant.ERROR,
      message,
      ctaTitle: t('toast.dismiss'),
      onDismissed,
    });
  };
};
