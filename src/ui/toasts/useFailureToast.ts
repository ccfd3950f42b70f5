import { Variant } from '../../base/toast';
import { useTranslation } from '../../i18n/useTranslation';
import { NotificationsKey } from './notificationChannels';
import { useNotification } from './notifications';

/**
 * Shows why a request failed. If the customer has left the screen, the toast is global, and names the action
 * and its subject.
 */
export const useFailureToast = (channel: NotificationsKey) => {
  const { t } = useTranslation();
  const { addNotification } = useNotification();
  return {
    /** `name` is the name of the subject, if it is still known. */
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
