import type { PendingToast } from '../../base/toast';
import type { NotificationsKey } from './notificationChannels';

/** The toasts that wait on each channel, oldest first. */
export type ToastQueues = { readonly [Channel in NotificationsKey]?: readonly PendingToast[] };

export const addToast = (
  queues: ToastQueues,
  channel: NotificationsKey,
  toast: PendingToast,
): ToastQueues => ({ ...queues, [channel]: [...(queues[channel] ?? []), toast] });

export const removeToast = (
  queues: ToastQueues,
  channel: NotificationsKey,
  id: number,
): ToastQueues => ({
  ...queues,
  [channel]: (queues[channel] ?? []).filter((toast) => toast.id !== id),
});

export const removeChannel = (queues: ToastQueues, channel: NotificationsKey): ToastQueues => {
  const { [channel]: removed, ...others } = queues;
  // A host that leaves without toasts must not draw everybody else again.
  return removed ? others : queues;
};
