import { Variant } from '../../base/toast';
import { useTranslation } from '../../i18n/useTranslation';
import { openUrl } from '../../platform/openUrl';
import { NotificationsKey } from './notificationChannels';
import { useNotification } from './notifications';

/**
 * Opens what belongs to another app. If no app opens a letter or a call, the customer reads so, with the address
 * or the number to use elsewhere. Payment pages try all other apps by themselves, and go on without them.
 */
export const useOpenExternalUrl = () => {
  const { t } = useTranslation();
  const { addNotification, dismissResultNotifications } = useNotification();
  return (url: string): void => {
    const [, subject] = /^(?:mailto|tel):([^?]*)/i.exec(url) ?? [];
    const isContact = subject !== undefined;
    if (isContact) dismissResultNotifications();
    // Asked whether it can open a link, a phone knows only the schemes that the app has declared.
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
