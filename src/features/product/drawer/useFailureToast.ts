import { useEffect, useEffectEvent } from 'react';

import { Position, Variant } from '../../../base/toast';
import { getLoadFailureKey } from '../../../data/errors/lostConnection';
import { useTranslation } from '../../../i18n/useTranslation';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';

/** A page that knows its product from a list looks complete: it says so when the rest could not be loaded. */
export const useFailureToast = (failure: unknown, retry: () => void): void => {
  const { t } = useTranslation();
  const { addNotification } = useNotification();
  const tell = useEffectEvent(() =>
    addNotification(NotificationsKey.PDP, {
      variant: Variant.ERROR,
      position: Position.BOTTOM,
      message: t(getLoadFailureKey(failure)),
      ctaTitle: t('toast.retry'),
      onPress: retry,
    }),
  );
  const hasFailed = Boolean(failure);
  useEffect(() => {
    if (hasFailed) tell();
  }, [hasFailed]);
};
