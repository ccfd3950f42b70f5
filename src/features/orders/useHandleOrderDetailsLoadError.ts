import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { Variant } from '../../base/toast';
import { useTranslation } from '../../i18n/useTranslation';
import { useCustomer } from '../../state/customer';
import { captureInitiator } from '../../state/initiator';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useNotification } from '../../ui/toasts/notifications';

/**
 * If an order can't be loaded, shows an error and goes back, instead of leaving an empty screen. If another
 * screen is on top, this waits until the customer returns. After a logout or the login of another customer,
 * the order can't be loaded either, but the error isn't shown.
 */
export const useHandleOrderDetailsLoadError = (error: unknown): void => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const { isLoggedIn } = useCustomer();
  const { addNotification } = useNotification();
  const [opener] = useState(() => captureInitiator());
  const handleOrderDetailsLoadError = useEffectEvent(() => {
    if (isLoggedIn && opener.isSameCustomer()) {
      addNotification(NotificationsKey.GLOBAL, {
        variant: Variant.ERROR,
        ctaTitle: t('toast.dismiss'),
        message: t('OrderHistoryViewController.orderDetailsLoadErrorMessage'),
      });
    }
    navigation.goBack();
  });
  useEffect(() => {
    if (error && isFocused) handleOrderDetailsLoadError();
  }, [error, isFocused]);
};
