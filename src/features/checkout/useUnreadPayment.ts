import { useEffect, useEffectEvent } from 'react';

import { ENativeEvent } from '../../base/nativeEventNames';
import { Position, Variant } from '../../base/toast';
import { useTranslation } from '../../i18n/useTranslation';
import { nativeEvents } from '../../platform/nativeEvents';
import { useCustomer } from '../../state/customer';
import { timings } from '../../ui/timings';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useNotification } from '../../ui/toasts/notifications';
import { findUnreadPayment, forgetPayment, type Payment } from './paymentUnderWay';

/**
 * For the bag: whoever may have ordered, and has seen no confirmation, reads there that the order may exist.
 * The message goes with the bag, and comes again when nobody can have read it.
 */
export const useUnreadPayment = (isInFront: boolean) => {
  const { t } = useTranslation();
  const { customerId } = useCustomer();
  const { addNotification, dismissNotification } = useNotification();

  const notify = useEffectEvent(({ isCustomer, isPending }: Payment) => {
    // The gate has done so already, unless the payment was refused, or begun in an earlier run of the app.
    if (!isCustomer || isPending) nativeEvents.emit(ENativeEvent.REFRESH_CART);
    const id = addNotification(NotificationsKey.GLOBAL, {
      variant: Variant.ERROR,
      position: Position.TOP,
      message: t('error.postAuthGetOrderError'),
      ctaTitle: t('toast.dismiss'),
      isNotice: true,
      comesFirst: true,
    });
    return () => dismissNotification(NotificationsKey.GLOBAL, id);
  });

  useEffect(() => {
    if (!isInFront) return undefined;
    let isLeft = false;
    let takeBack: (() => void) | undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const look = async () => {
      const payment = await findUnreadPayment(customerId);
      if (!payment || isLeft || takeBack) return;
      takeBack = notify(payment);
      // An app that is being closed loses its answers, too: then nobody gets to read of it now.
      const delay = payment.isCustomer ? timings.time1000 : 0;
      timer = setTimeout(() => void forgetPayment(payment), delay);
    };
    void look();
    // The end may come while the bag is open already.
    const subscription = nativeEvents.addListener(ENativeEvent.GO_TO_CART, () => void look());
    return () => {
      isLeft = true;
      subscription.remove();
      clearTimeout(timer);
      takeBack?.();
    };
  }, [isInFront, customerId]);
};
