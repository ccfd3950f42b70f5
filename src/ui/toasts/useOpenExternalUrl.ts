import { Variant } from '../../base/toast';
import { useTranslation } from '../../i18n/useTranslation';
import { openUrl } from '../../platform/openUrl';
import { NotificationsKey } from './notificationChannels';
import { useNotification } from './notifications';

/**
 * Opens a URL in another app. If no app can write an e-mail or make a call, a toast shows the address or the
 * number. Other URLs get no toast: payment pages try to open other apps by themselves, and go on without
 * them.
 */
export const useOpenExternalUrl = () => {
  const { t } = useTranslation();
  const { addNotification, dismissResultNotifications } = useNotification();
  return (url: string): void => {
    const [, subject] = /^(?:mailto|tel):([^?]*)/i.exec(url) ?? [];
    const isContact = subject !== undefined;
    if (isContact) dismissResultNotifications();
    // `canOpen` is no help here: it knows only the URL schemes that the app has declared.
    openUrl.open(url).catch(() => {
      if (!isContact) return;
      const message = t('error.internalError');
      addNotification(NotificationsKey.GLOBAL, {
        variant: Variant.ERROR,
        message: subject ? t('toast.ofSubject', { subject, message }) : message,
        ctaTitle: t('toast.dismiss'),
      });
    });
  };
};
