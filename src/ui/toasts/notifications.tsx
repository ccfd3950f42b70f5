import { type Dispatch, type ReactNode, type SetStateAction, useState } from 'react';

import { createContext } from '../../base/createContext';
import type { PendingToast, ToastNotification } from '../../base/toast';
import type { NotificationsKey } from './notificationChannels';

/** The toasts that wait on each channel, oldest first. */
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
  // A host that leaves without toasts must not draw everybody else again.
  return removed ? others : queues;
};

const removeReports = (queues: ToastQueues): ToastQueues => {
  const channels = Object.entries(queues);
  if (channels.every(([, toasts]) => toasts.every(({ isNotice }) => isNotice))) return queues;
  return Object.fromEntries(
    channels.map(([channel, toasts]) => [channel, toasts.filter(({ isNotice }) => isNotice)]),
  );
};

export type NotificationState = {
  notifications: ToastQueues;
  /** Gives the toast's id, with which it can be withdrawn. */
  addNotification: (channel: NotificationsKey, toast: ToastNotification) => number;
  dismissNotification: (channel: NotificationsKey, id: number) => void;
  dismissAllNotifications: (channel: NotificationsKey) => void;
  /** For where a customer's change begins: what reports on the last one goes, on every channel. */
  withdrawReports: () => void;
};

const { Provider, useContext } = createContext<NotificationState>();

export const useNotification = useContext;

const createActions = (
  setQueues: Dispatch<SetStateAction<ToastQueues>>,
): Omit<NotificationState, 'notifications'> => {
  let lastId = 0;
  return {
    addNotification: (channel, toast) => {
      lastId += 1;
      const pending = { ...toast, id: lastId };
      setQueues((queues) => addToast(queues, channel, pending));
      return pending.id;
    },
    dismissNotification: (channel, id) => setQueues((queues) => removeToast(queues, channel, id)),
    dismissAllNotifications: (channel) => setQueues((queues) => removeChannel(queues, channel)),
    withdrawReports: () => setQueues(removeReports),
  };
};

const useNotificationState = (initialQueues: ToastQueues = {}): NotificationState => {
  const [notifications, setQueues] = useState(initialQueues);
  const [actions] = useState(() => createActions(setQueues));
  return { notifications, ...actions };
};

export function NotificationsProvider({ children }: { children: ReactNode }) {
  return <Provider value={useNotificationState()}>{children}</Provider>;
}
