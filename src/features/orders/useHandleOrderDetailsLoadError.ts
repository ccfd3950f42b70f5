import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { useTranslation } from '../../i18n/useTranslation';
import { NotificationsKey } from '../../state/notificationChannels';
import { useNotification } from '../../state/notifications';
import { Variant } from '../../state/toast';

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
