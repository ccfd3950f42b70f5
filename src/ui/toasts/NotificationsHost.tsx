import { useEffect, useLayoutEffect, useRef } from 'react';

import { Position, type PositionStyles } from '../../base/toast';
import { restoreFocus } from '../restoreFocus';
import { useDimensions } from '../layout/useDimensions';
import type { NotificationsKey } from './notificationChannels';
import { useNotification } from './notifications';
import { NotificationToast } from './NotificationToast';

type NotificationsProps = {
  notificationsKey: NotificationsKey;
  positionStyles?: PositionStyles;
};

/**
 * Where the toasts of a channel appear, the oldest first. A notice, which may stand for long, lets reports go
 * before it. Toasts that the screen leaves behind are dropped.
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
    // Its button goes with it. A toast that comes takes the focus from nothing: the pay button is only disabled.
    if (last.current) restoreFocus();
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
