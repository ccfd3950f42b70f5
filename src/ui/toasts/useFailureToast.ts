import { Variant } from '../../base/toast';
import { useTranslation } from '../../i18n/useTranslation';
import type { NotificationsKey } from './notificationChannels';
import { useNotification } from './notifications';

/** Why a change came to nothing. */
export const useFailureToast = (channel: NotificationsKey) => {
  const { t } = useTranslation();
  const { addNotification } = useNotification();
  return {
    /** Gives the message back. */
    show(message = t('error.internalError')): string {
      addNotification(channel, {
        variant: Variant.ERROR,
        message,
        ctaTitle: t('toast.dismiss'),
      });
      return message;
    },
  };
};
