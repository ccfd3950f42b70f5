import { useEffect, useEffectEvent, useRef } from 'react';

import { Position, Variant } from '../../../base/toast';
import { useTranslation } from '../../../i18n/useTranslation';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';

type SanitizedCart = {
  /** The pieces that the shop has removed from the bag. */
  sanitizedItems: readonly string[] | undefined;
  onNotificationDismissed: () => void;
  loading: boolean;
  country: string;
};

/** Shows a toast, once, if the shop has removed pieces from the bag. */
export const useSanitizedCartFetch = ({
  sanitizedItems,
  onNotificationDismissed,
  loading,
  country,
}: SanitizedCart): void => {
  const { t } = useTranslation();
  const { notifications, addNotification } = useNotification();
  const announced = useRef<readonly string[]>([]);

  const announce = useEffectEvent((items: readonly string[]) => {
    if (items.every((item) => announced.current.includes(item))) return;
    announced.current = items;
    void logAppEvent(EventType.CartSanitized, {
      shipping_country: country,
      products_sanitized: items.length,
    });
    const message = t('bag.sanitizedItems');
    // The checkout may have shown this message already, before it sent the customer back to the bag.
    const isShown = notifications[NotificationsKey.GLOBAL]?.some(
      (toast) => toast.message === message && !toast.onDismissed,
    );
    if (isShown) {
      onNotificationDismissed();
      return;
    }
    addNotification(NotificationsKey.GLOBAL, {
      variant: Variant.CONFIRMATION,
      position: Position.TOP,
      message,
      ctaTitle: t('toast.dismiss'),
      onDismissed: onNotificationDismissed,
      isNotice: true,
    });
  });

  useEffect(() => {
    if (sanitizedItems && !loading) announce(sanitizedItems);
  }, [sanitizedItems, loading, country]);
};
