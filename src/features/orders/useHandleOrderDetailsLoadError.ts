import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { Variant } from '../../base/toast';
import { useTranslation } from '../../i18n/useTranslation';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useNotification } from '../../ui/toasts/notifications';

/** An order that can't be shown leaves nobody on an empty screen: it says so and goes back. */
export const useHandleOrderDetailsLoadError = (error: unknown): void => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { addNotification } = useNotification();
  const handleOrderDetailsLoadError = useEffectEvent(() => {
    addNotification(NotificationsKey.GLOBAL, {
      variant: Variant.ERROR,
      ctaTitle: t('toast.dismiss'),
      message: t('OrderHistoryViewController.orderDetailsLoadErrorMessage'),
    });
    navigation.goBack();
  });
  useEffect(() => {
    if (error) handleOrderDetailsLoadError();
  }, [error]);
};
