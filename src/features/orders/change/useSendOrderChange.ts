import type { ObservableQuery } from '@apollo/client';

import { getClients } from '../../../data/clients/getClients';
import { sendChange } from '../../../session/sendChange';
import { useOneAtATime } from '../../../ui/toasts/useOneAtATime';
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

type OrderChange = {
  kind: 'cancel' | 'hold';
  orderId: string;
  /** What the customer has written with it. */
  text?: string;
  /** Gives whether the shop has taken it. */
  send: () => Promise<boolean | null | undefined>;
};

/** Sends a change of an order and gives its new status. It has been made once the order says so itself. */
export const useSendOrderChange = () => {
  const { readOrder, recallOrder } = useReadOrder();
  const { run, isLoading } = useOneAtATime();

  const change = async ({ kind, orderId, text = '', send }: OrderChange): Promise<EOrderStatus> => {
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
      isOnceOnly: kind === 'cancel',
      send: async () => ((await send()) ? after : undefined),
      lookUp,
    }).finally(() => void getClients().appSyncClient?.refetchQueries(refetchOrders));
  };

  return { sendOrderChange: (order: OrderChange) => run(() => change(order)), isLoading };
};
