import { type Dispatch, type ReactNode, type SetStateAction, useState } from 'react';

import { createContext } from '../../base/createContext';
import type { PendingToast, ToastNotification } from '../../base/toast';
import { useConnection, useWhenConnected } from '../../base/useConnection';
import { i18n } from '../../i18n/localeSetup';
import { haptics } from '../../platform/haptics';
import { NotificationsKey } from './notificationChannels';

/** The waiting toasts of each channel, oldest first. */
type ToastQueues = { readonly [Channel in NotificationsKey]?: readonly PendingToast[] };

const addToast = (
  queues: ToastQueues,
  channel: NotificationsKey,
  toast: PendingToast,
): ToastQueues => ({ ...queues, [channel]: [...(queues[channel] ?? []), toast] });

const removeToast = (queues: ToastQueues, channel: NotificationsKey, id: number): ToastQueues => ({
  ...queues,
  [channel]: (queues[channel] ?? []).filter((toast) => toast.id !== id),
});

const removeChannel = (queues: ToastQueues, channel: NotificationsKey): ToastQueues => {
  const { [channel]: removed, ...others } = queues;
  // If the channel is empty, `queues` stays the same object, so that no component renders again.
  return removed ? others : queues;
};

const keepToasts = (queues: ToastQueues, isKept: (toast: PendingToast) => boolean): ToastQueues => {
  const channels = Object.entries(queues);
  if (channels.every(([, toasts]) => toasts.every(isKept))) return queues;
  return Object.fromEntries(channels.map(([channel, toasts]) => [channel, toasts.filter(isKept)]));
};

const removeReports = (queues: ToastQueues): ToastQueues =>
  keepToasts(queues, ({ isNotice = false }) => isNotice);

type ToastHeights = { readonly [Channel in NotificationsKey]?: number };

export type NotificationState = {
  notifications: ToastQueues;
  /** The height of the toast that each channel shows at the top of its screen. */
  heights: ToastHeights;
  reportHeight: (channel: NotificationsKey, height: number) => void;
  /** Returns the toast's id, for `dismissNotification`. */
  addNotification: (channel: NotificationsKey, toast: ToastNotification) => number;
  dismissNotification: (channel: NotificationsKey, id: number) => void;
  dismissAllNotifications: (channel: NotificationsKey) => void;
  /** Two open product pages both show the toast, but the phone must vibrate only once. */
  vibrateOnce: (id: number) => void;
  /** Removes all toasts about the last action's result. Call it when the customer starts something new. */
  dismissResultNotifications: () => void;
};

const { Provider, useContext } = createContext<NotificationState>();

export const useNotification = useContext;

/** The height below the header that is covered by a toast of these channels or by a global one. */
export const useToastHeight = (...channels: (NotificationsKey | undefined)[]): number => {
  const { heights } = useContext();
  const shown = [NotificationsKey.GLOBAL, ...channels].map(
    (channel) => channel && heights[channel],
  );
  return Math.max(...shown.map((height) => height ?? 0));
};

const createActions = (
  setQueues: Dispatch<SetStateAction<ToastQueues>>,
  setHeights: Dispatch<SetStateAction<ToastHeights>>,
): Omit<NotificationState, 'notifications' | 'heights'> => {
  let lastId = 0;
  const vibrated = new Set<number>();
  return {
    addNotification: (channel, toast) => {
      lastId += 1;
      // Checked now, because the language may change while the toast is shown.
      const saysOffline = toast.message === i18n.t('error.noInternetConnection');
      const pending = { ...toast, id: lastId, saysOffline };
      setQueues((queues) => addToast(queues, channel, pending));
      return pending.id;
    },
    dismissNotification: (channel, id) => setQueues((queues) => removeToast(queues, channel, id)),
    dismissAllNotifications: (channel) => setQueues((queues) => removeChannel(queues, channel)),
    vibrateOnce: (id) => {
      if (vibrated.has(id)) return;
      vibrated.add(id);
      haptics.trigger('impactLight');
    },
    dismissResultNotifications: () => setQueues(removeReports),
    reportHeight: (channel, height) => setHeights((heights) => ({ ...heights, [channel]: height })),
  };
};

const useNotificationState = (initialQueues: ToastQueues = {}): NotificationState => {
  const [notifications, setQueues] = useState(initialQueues);
  const [heights, setHeights] = useState<ToastHeights>({});
  // When the app is online again, removes the toasts that say it is offline.
  useWhenConnected(useConnection(), () =>
    setQueues((queues) => keepToasts(queues, ({ saysOffline }) => !saysOffline)),
  );
  const [actions] = useState(() => createActions(setQueues, setHeights));
  return { notifications, heights, ...actions };
};

export function NotificationsProvider({ children }: { children: ReactNode }) {
  return <Provider value={useNotificationState()}>{children}</Provider>;
}
