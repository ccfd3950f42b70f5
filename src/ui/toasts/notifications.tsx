import { useState, type Dispatch, type ReactNode, type SetStateAction } from 'react';

import { createContext } from '../../base/createContext';
import type { ToastNotification } from '../../base/toast';
import type { NotificationsKey } from './notificationChannels';
import { addToast, removeChannel, removeToast, type ToastQueues } from './toastQueue';

export type NotificationState = {
  notifications: ToastQueues;
  /** Gives the toast's id, with which it can be withdrawn. */
  addNotification: (channel: NotificationsKey, toast: ToastNotification) => number;
  dismissNotification: (channel: NotificationsKey, id: number) => void;
  dismissAllNotifications: (channel: NotificationsKey) => void;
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
