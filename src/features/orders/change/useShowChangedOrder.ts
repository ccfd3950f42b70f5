/*
 * Opens the order's details with a status supplied by the caller, then confirms the change with a
 * message at the top.
 */
import { Position, Variant } from '../../../base/toast';
import type { MessageKey } from '../../../i18n/messageKeys';
import { useTranslation } from '../../../i18n/useTranslation';
import { openOrderDetails } from '../../../navigation/openOrderDetails';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';
import type { EOrderStatus } from '../orderEnumerations';

/** Back to the order's details, which show its new status before the shop reports it. */
export const useShowChangedOrder = (orderId: number | string) => {
  const { t } = useTranslation();
  const { addNotification } = useNotification();
  return (status: EOrderStatus, message: MessageKey) => {
    // The details must be opened before the message is added, because the result picks the
    // channel: the details screen's own if they are shown, otherwise the global one.
    const isShown = openOrderDetails({
      orderId,
      returnAuthorization: null,
      hasOrderConfirmationReferrer: false,
      updateOrderStatus: status,
    });
    addNotification(isShown ? NotificationsKey.ORDER_DETAIL : NotificationsKey.GLOBAL, {
      variant: Variant.CONFIRMATION,
      position: Position.TOP,
      ctaTitle: t('toast.dismiss'),
      message: t(message),
    });
  };
};
