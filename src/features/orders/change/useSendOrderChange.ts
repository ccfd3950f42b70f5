import type { ObservableQuery } from '@apollo/client';

import { getClients } from '../../../data/clients/getClients';
import { getLoadFailureKey } from '../../../data/errors/networkError';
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
  /** What the customer calls the order. */
  orderName: string;
  /** Away from the form (`isStillOnScreen` is false), the customer can only be told. */
  onSuccess: (status: EOrderStatus, isStillOnScreen: boolean) => void;
};

const actions = {
  cancel: 'orderDetailsViewController.actionCancelOrderTitle',
  hold: 'orderDetailsViewController.actionEditOrderTitle',
} as const;

type Sending = OrderChange & {
  kind: keyof typeof actions;
  /** Gives whether the shop has taken it. `text` is what the customer has written with it. */
  send: (orderId: string, reasonId: number, text: string) => Promise<boolean | null | undefined>;
};

/** Sends a change of an order and gives its new status. It has been made once the order says so itself. */
export const useSendOrderChange = ({ kind, send, orderName, onSuccess }: Sending) => {
  const { t } = useTranslation();
  const { readOrder, recallOrder } = useReadOrder();
  const failure = useFailureToast(NotificationsKey.GLOBAL);

  return useAsyncAction({
    async send(orderId: string, reasonId: number, text: string = '') {
      const before = (await recallOrder(orderId))?.status;
      // Warehouses stop an order that is being picked before they cancel it.
      const isHeld = kind === 'hold' || before === EOrderStatus.READY_TO_PICK;
      const after = isHeld ? EOrderStatus.HOLD : EOrderStatus.CANCELLED;
      const lookUp = async () => {
        const { status } = await readOrder(orderId);
        if (kind === 'cancel' && status === EOrderStatus.CANCELLED) return status;
        // One that was on hold before says nothing about this change.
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
      failure.show(t(getLoadFailureKey(error)), isStillOnScreen, t(actions[kind]), orderName),
  });
};
