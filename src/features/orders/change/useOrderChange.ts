import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';

import { Position, Variant } from '../../../base/toast';
import type { MessageKey } from '../../../i18n/messageKeys';
import { useTranslation } from '../../../i18n/useTranslation';
import { openOrderDetails } from '../../../navigation/openOrderDetails';
import type { RootStackParams } from '../../../navigation/routeParams';
import type { ERoute } from '../../../navigation/routes';
import { layoutShifts } from '../../../ui/layoutShifts';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';
import type { EOrderStatus } from '../orderEnumerations';
import { useHandleOrderDetailsLoadError } from '../useHandleOrderDetailsLoadError';
import { useOrderDetails } from '../useOrderDetails';

type ChangeRoute = typeof ERoute.ORDER_CANCELLATION | typeof ERoute.ORDER_EDIT;

/**
 * Returns to the order's details with the new status, because the shop may still report the old one. If the
 * customer has left the form, only a message appears.
 */
const useShowChangedOrder = (orderId: number | string, orderName: string) => {
  const { t } = useTranslation();
  const { addNotification } = useNotification();
  return (status: EOrderStatus, message: MessageKey, isStillOnScreen: boolean) => {
    if (isStillOnScreen) {
      openOrderDetails({
        orderId,
        returnAuthorization: null,
        hasOrderConfirmationReferrer: false,
        updateOrderStatus: status,
      });
      // The tab bar appears in place of the submit button. A double tap on the button must not press a tab.
      layoutShifts.reportMove();
    }
    addNotification(isStillOnScreen ? NotificationsKey.ORDER_DETAIL : NotificationsKey.GLOBAL, {
      variant: Variant.CONFIRMATION,
      position: Position.TOP,
      ctaTitle: t('toast.dismiss'),
      message: isStillOnScreen
        ? t(message)
        : t('toast.ofSubject', { subject: orderName, message: t(message) }),
    });
  };
};

/** The order that a form changes, and the reason that the customer has selected. */
export const useOrderChange = () => {
  const navigation = useNavigation();
  const { orderId } = useRoute<RouteProp<RootStackParams, ChangeRoute>>().params;
  const [reason, setReason] = useState('');
  const [scrollPositionWhenOpenKeyboard, setScrollPositionWhenOpenKeyboard] = useState(0);
  const { orderDetails: order, isLoading, error } = useOrderDetails(orderId, null);
  useHandleOrderDetailsLoadError(error);
  const orderName = `#${order?.invoiceId ?? ''}`;
  return {
    order,
    orderName,
    isLoading,
    showChangedOrder: useShowChangedOrder(orderId, orderName),
    reason,
    handleOnChange: setReason,
    handleCancel: () => navigation.goBack(),
    scrollPositionWhenOpenKeyboard,
    setScrollPositionWhenOpenKeyboard,
  };
};
