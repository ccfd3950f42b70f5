import { Variant } from '../../base/toast';
import { useTranslation } from '../../i18n/useTranslation';
import { openUrl } from '../../platform/openUrl';
import { NotificationsKey } from './notificationChannels';
import { useNotification } from './notifications';

/**
 * Opens a URL in another app. If that fails, only e-mail and phone links show an error, because payment pages
 * can go on without the other app.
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
