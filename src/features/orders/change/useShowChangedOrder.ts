import { useTranslation } from '../../../i18n/useTranslation';
import type { MessageKey } from '../../../i18n/messageKeys';
import { openOrderDetails } from '../../../navigation/openOrderDetails';
import { NotificationsKey } from '../../../state/notificationChannels';
import { useNotification } from '../../../state/notifications';
import { Position, Variant } from '../../../state/toast';
import type { EOrderStatus } from '../orderEnumerations';

/** Back to the order's details, which show its new status before the shop reports it. */
export const useShowChangedOrder = (orderId: number | string) => {
  const { t } = useTranslation();
  const { addNotification } = useNotification();
  return (status: EOrderStatus, message: MessageKey) => {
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
