import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { Variant } from '../../base/toast';
import { useTranslation } from '../../i18n/useTranslation';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useNotification } from '../../ui/toasts/notifications';

/**
 * If an order can't be loaded, shows an error and goes back, instead of leaving an empty screen. If another
 * screen is on top, this waits until the customer returns.
 */
export const useHandleOrderDetailsLoadError = (error: unknown): void => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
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
    if (error && isFocused) handleOrderDetailsLoadError();
  }, [error, isFocused]);
};
