import type { MessageKey } from '../../i18n/messageKeys';
import { EOrderStatus, EReturnStatus } from './orderEnumerations';

const orderLabels: Record<EOrderStatus, MessageKey> = {
  [EOrderStatus.PLACED]: 'orderStatus.orderPlaced',
  [EOrderStatus.RECEIVED]: 'orderStatus.orderPlaced',
  [EOrderStatus.APPROVED]: 'orderStatus.orderPlaced',
  [EOrderStatus.PAID]: 'orderStatus.paymentProcessed',
  // Despite its name, `PROCESSING` comes after `READY_TO_PICK`: the order is being packed.
  [EOrderStatus.READY_TO_PICK]: 'orderStatus.processingOrder',
  [EOrderStatus.PROCESSING]: 'orderStatus.preparingShipment',
  [EOrderStatus.SHIPPED]: 'orderStatus.shipped',
  [EOrderStatus.CANCELLED]: 'orderStatus.cancelled',
  [EOrderStatus.HOLD]: 'orderStatus.hold',
};

const returnLabels: Record<EReturnStatus, MessageKey> = {
  [EReturnStatus.RETURNED]: 'orderStatus.returned',
  [EReturnStatus.RETURN_PROCESSED]: 'orderStatus.returned',
  [EReturnStatus.CREATED]: 'returnStatus.created',
  [EReturnStatus.PROCESSED]: 'returnStatus.processed',
  [EReturnStatus.REFUNDED]: 'returnStatus.refunded',
  [EReturnStatus.REFUNDED_PARTIALLY]: 'returnStatus.refundedPartially',
};

/** The shop may send a status that the app doesn't know yet. */
const findLabel = (labels: Record<string, MessageKey>, status: string): MessageKey | undefined =>
  labels[status];

/**
 * The text for a status, or an empty string if there is none. Returns don't use the texts for orders: a
 * "received" return would look like a new order.
 */
export const getOrderDisplayName =
  (t: (key: MessageKey) => string) =>
  (status: string | null | undefined, isReturn = false): string => {
    const label =
      findLabel(returnLabels, status ?? '') ??
      (isReturn ? undefined : findLabel(orderLabels, status ?? ''));
    return label ? t(label) : '';
  };
