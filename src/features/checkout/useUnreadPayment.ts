import { useEffect, useEffectEvent, useState } from 'react';

import { ENativeEvent } from '../../base/nativeEventNames';
import { Position, Variant } from '../../base/toast';
import { useTranslation } from '../../i18n/useTranslation';
import { nativeEvents } from '../../platform/nativeEvents';
import { useCustomer } from '../../state/customer';
import { timings } from '../../ui/timings';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useNotification } from '../../ui/toasts/notifications';
import { useAppState } from './screen/useAppState';
import { findUnreadPayment, markPaymentsRead } from './startedPayments';

type Unread = Awaited<ReturnType<typeof findUnreadPayment>>;

/**
 * Shows a message in the bag if an order may exist but the customer has seen no confirmation. If the customer
 * had no time to read the message, it appears again.
 */
export const useUnreadPayment = (isInFront: boolean, readBag: () => void) => {
  const { t } = useTranslation();
  const { customerId } = useCustomer();
  const { addNotification, dismissNotification } = useNotification();
  const isAppInFront = useAppState() !== 'background';
  const [shown, setShown] = useState<Unread>();

  const notify = useEffectEvent(() => {
    readBag();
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
    const look = async () => {
      const unread = await findUnreadPayment(customerId);
      if (!unread || isLeft) return;
      takeBack?.();
      takeBack = notify();
      setShown(unread);
    };
    void look();
    // The payment may end while the bag is already open.
    const subscription = nativeEvents.addListener(ENativeEvent.GO_TO_CART, () => void look());
    return () => {
      isLeft = true;
      subscription.remove();
      takeBack?.();
      setShown(undefined);
    };
  }, [isInFront, customerId]);

  const markRead = useEffectEvent(() => markPaymentsRead(customerId));
  useEffect(() => {
    if (!shown || !isAppInFront) return undefined;
    // A message about a recent payment must be visible for a second before it counts as read.
    const timer = setTimeout(() => markRead(), shown.isOfThisRun ? timings.time1000 : 0);
    return () => clearTimeout(timer);
  }, [shown, isAppInFront]);
};
