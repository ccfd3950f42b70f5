import { Variant } from '../../base/toast';
import { useTranslation } from '../../i18n/useTranslation';
import { NotificationsKey } from './notificationChannels';
import { useNotification } from './notifications';

/**
 * Shows why a request failed. If the customer has left the screen, a global toast also says which action has
 * failed.
 */
export const useFailureToast = (channel: NotificationsKey) => {
  const { t } = useTranslation();
  const { addNotification } = useNotification();
  return {
    /** `name` says what the action was about, such as an order or an address, if that is still known. */
    show(message: string, isStillOnScreen: boolean, action: string, name = '') {
      const subject = [action, name].filter(Boolean).join(', ');
      addNotification(isStillOnScreen ? channel : NotificationsKey.GLOBAL, {
        variant: Variant.ERROR,
        message: isStillOnScreen ? message : t('toast.ofSubject', { subject, message }),
        ctaTitle: t('toast.dismiss'),
      });
    },
  };
};
