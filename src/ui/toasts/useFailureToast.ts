import { useRef } from 'react';

import { Variant } from '../../base/toast';
import { useTranslation } from '../../i18n/useTranslation';
import type { NotificationsKey } from './notificationChannels';
import { useNotification } from './notifications';

/** Why a change came to nothing. The next try takes the word away. */
export const useFailureToast = (channel: NotificationsKey) => {
  const { t } = useTranslation();
  const { addNotification, dismissNotification } = useNotification();
  const shown = useRef<number>(undefined);
  return {
    /** Gives the message back. */
    show(message = t('error.internalError')): string {
      shown.current = addNotification(channel, {
        variant: Variant.ERROR,
        message,
        ctaTitle: t('toast.dismiss'),
      });
      return message;
    },
    withdraw() {
      if (shown.current !== undefined) dismissNotification(channel, shown.current);
      shown.current = undefined;
    },
  };
};
