/*
 * Gives a form one function for failed requests: it picks a message key for the caught error,
 * translates it and shows it as an error notification with a dismiss button, on the global
 * channel.
 */
import { getLoadFailureKey } from '../../../data/errors/lostConnection';
import { useTranslation } from '../../../i18n/useTranslation';
import { NotificationsKey } from '../../../state/notificationChannels';
import { useNotification } from '../../../state/notifications';
import { Variant } from '../../../state/toast';

/** Says over the open form that the shop has not taken it. */
export const useChangeFailure = () => {
  const { t } = useTranslation();
  const { addNotification } = useNotification();
  return (error: unknown) => {
    addNotification(NotificationsKey.GLOBAL, {
      variant: Variant.ERROR,
      ctaTitle: t('toast.dismiss'),
      message: t(getLoadFailureKey(error)),
    });
  };
};
