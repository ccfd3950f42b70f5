import { useEffect, useRef } from 'react';

import { Position, Variant } from '../../base/toast';
import { useTranslation } from '../../i18n/useTranslation';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useNotification } from '../../ui/toasts/notifications';

/** Says that there is no connection, once for each loss, until it is back. */
export const useOfflineToast = (isConnected: boolean | undefined): void => {
  const { t } = useTranslation();
  const { addNotification, dismissNotification } = useNotification();
  const toast = useRef<number>(undefined);

  useEffect(() => {
    if (isConnected === false && toast.current === undefined) {
      toast.current = addNotification(NotificationsKey.HOME, {
        message: t('error.noInternetConnection'),
        ctaTitle: t('toast.dismiss'),
        variant: Variant.ERROR,
        position: Position.TOP,
      });
    } else if (isConnected && toast.current !== undefined) {
      dismissNotification(NotificationsKey.HOME, toast.current);
      toast.current = undefined;
    }
  }, [isConnected, t, addNotification, dismissNotification]);
};
