import { Variant } from '../../base/toast';
import { useTranslation } from '../../i18n/useTranslation';
import { NotificationsKey } from './notificationChannels';
import { useNotification } from './notifications';

/**
 * Why a change came to nothing. Who has left the screen with that channel reads it over all screens, with
 * what was pressed and the name of what it is about.
 */
export const useFailureToast = (channel: NotificationsKey) => {
  const { t } = useTranslation();
  const { addNotification } = useNotification();
  return {
    /** `name` may be empty once nobody knows it any more. */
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
