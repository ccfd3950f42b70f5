import { useEffect, useLayoutEffect, useRef } from 'react';

import { Position, type PositionStyles } from '../../base/toast';
import { useDimensions } from '../layout/useDimensions';
import { recoverLostFocus } from '../recoverLostFocus';
import type { NotificationsKey } from './notificationChannels';
import { useNotification } from './notifications';
import { NotificationToast } from './NotificationToast';

type NotificationsProps = {
  notificationsKey: NotificationsKey;
  positionStyles?: PositionStyles;
};

/**
 * Shows the toasts of a channel one by one, the oldest first. Notices may stay for long, so other toasts come
 * before them. When the screen closes, its remaining toasts are dropped.
 */
export function Notifications({ notificationsKey, positionStyles }: NotificationsProps) {
  const { notifications, dismissNotification, dismissAllNotifications, reportHeight } =
    useNotification();
  const { headerAndStatusBarHeight } = useDimensions();

  useEffect(
    () => () => dismissAllNotifications(notificationsKey),
    [dismissAllNotifications, notificationsKey],
  );

  const toasts = notifications[notificationsKey] ?? [];
  const toast =
    toasts.find(({ comesFirst = false }) => comesFirst) ??
    toasts.find(({ isNotice = false }) => !isNotice) ??
    toasts[0];
  const last = useRef(toast);
  useLayoutEffect(() => {
    // Only if a toast has gone: otherwise, this call could take the focus from the pay button.
    if (last.current) recoverLostFocus();
    last.current = toast;
  }, [toast]);
  return toast ? (
    <NotificationToast
      key={toast.id}
      positionStyles={positionStyles ?? { [Position.TOP]: { top: headerAndStatusBarHeight } }}
      {...toast}
      dismissToast={(id) => dismissNotification(notificationsKey, id)}
      onHeightChange={(height) => reportHeight(notificationsKey, height)}
    />
  ) : null;
}
