import type { ObservableQuery } from '@apollo/client';

import { getClients } from '../../../data/clients/getClients';
import { getFailureMessageKey } from '../../../data/errors/networkError';
import { useTranslation } from '../../../i18n/useTranslation';
import { sendChange } from '../../../session/sendChange';
import { useAsyncAction } from '../../../state/useAsyncAction';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useFailureToast } from '../../../ui/toasts/useFailureToast';
import { EOrderStatus } from '../orderEnumerations';
import { useReadOrder } from '../useReadOrder';

const ordersOnShow: readonly (string | undefined)[] = [
  ...['GetOrderHistory', 'GetOrders'],
  ...['getOrderDetails', 'GetOrder'],
];
const refetchOrders = {
  include: 'active',
  onQueryUpdated: ({ queryName }: ObservableQuery) => ordersOnShow.includes(queryName),
} as const;

export type OrderChange = {
  /** The order's number as the customer knows it, such as "#K700002". */
  orderName: string;
  /** If the customer has left the form (`isStillOnScreen` is false), only show a message. */
  onSuccess: (status: EOrderStatus, isStillOnScreen: boolean) => void;
};

const actions = {
  cancel: 'orderDetailsViewController.actionCancelOrderTitle',
  hold: 'orderDetailsViewController.actionEditOrderTitle',
} as const;

type Sending = OrderChange & {
  kind: keyof typeof actions;
  /** Returns whether the shop has accepted the change. `text` is the customer's explanation. */
  send: (orderId: string, reasonId: number, text: string) => Promise<boolean | null | undefined>;
};

/** Asks the shop to cancel or hold an order. If the answer is lost, the order's status shows the outcome. */
export const useSendOrderChange = ({ kind, send, orderName, onSuccess }: Sending) => {
  const { t } = useTranslation();
  const { readOrder, recallOrder } = useReadOrder();
  const failure = useFailureToast(NotificationsKey.GLOBAL);

  return useAsyncAction({
    async send(orderId: string, reasonId: number, text: string = '') {
      const before = (await recallOrder(orderId))?.status;
      // If the order is already being picked, the warehouse first puts it on hold, and cancels it later.
      const isHeld = kind === 'hold' || before === EOrderStatus.READY_TO_PICK;
      const after = isHeld ? EOrderStatus.HOLD : EOrderStatus.CANCELLED;
      const lookUp = async () => {
        const { status } = await readOrder(orderId);
        if (kind === 'cancel' && status === EOrderStatus.CANCELLED) return status;
        // If the order was on hold before, its status says nothing about this change.
        return status === EOrderStatus.HOLD && status !== before ? status : undefined;
      };
      return sendChange({
        name: `${kind} order ${orderId}: ${text}`,
        lookUpRefusals: kind === 'cancel',
        send: async () => ((await send(orderId, reasonId, text)) ? after : undefined),
        lookUp,
      }).finally(() => void getClients().appSyncClient?.refetchQueries(refetchOrders));
    },
    onDone: (status) => onSuccess(status, true),
    onDoneAway: (status) => onSuccess(status, false),
    onFailure: (error, isStillOnScreen) =>
      failure.show(t(getFailureMessageKey(error)), isStillOnScreen, t(actions[kind]), orderName),
  });
};
