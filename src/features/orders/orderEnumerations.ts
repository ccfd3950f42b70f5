import { settings } from '../../base/settings/settings';

/** The shop's own spelling. Comparisons are case-sensitive. */
export enum EOrderStatus {
  PLACED = 'Placed',
  RECEIVED = 'received',
  APPROVED = 'approved',
  PROCESSING = 'processing',
  PAID = 'paid',
  READY_TO_PICK = 'ready_to_pick',
  SHIPPED = 'shipped',
  HOLD = 'hold',
  CANCELLED = 'cancelled',
}

/** These orders don't proceed by themselves, so the app highlights their status. */
export const isCancelledOrOnHold = (status: string | null | undefined): boolean =>
  status === EOrderStatus.CANCELLED || status === EOrderStatus.HOLD;

export enum EReturnStatus {
  RETURNED = 'returned',
  RETURN_PROCESSED = 'returnProcessed',
  CREATED = 'created',
  PROCESSED = 'processed',
  REFUNDED = 'refunded',
  REFUNDED_PARTIALLY = 'refundedPartially',
}

const NEW_RETURN_STATUSES: readonly string[] = [
  EReturnStatus.CREATED,
  EReturnStatus.PROCESSED,
  EReturnStatus.REFUNDED,
  EReturnStatus.REFUNDED_PARTIALLY,
];

export const RETURN_STATUSES: readonly string[] = [
  EReturnStatus.RETURNED,
  EReturnStatus.RETURN_PROCESSED,
  ...NEW_RETURN_STATUSES,
];

/** Sorted as the customer sees them. */
export enum ECancelOrderReason {
  ORDERED_BY_MISTAKE = '751',
  CHANGED_MY_MIND = '771',
  WILL_ARRIVE_LATE = '791',
  WRONG_SIZE = '761',
  LOWER_PRICE_ELSEWHERE = '801',
  OTHER = '1180',
}

export enum EEditOrderReason {
  EDIT_SHIPPING_ADDRESS = '2',
  ADD_REMOVE_ITEMS = '3',
  CHANGE_DELIVERY_METHOD = '4',
  ADD_ITEMS = '71',
  REMOVE_ITEMS = '72',
  OTHER_INQUIRY = '9',
}

/** The names are also the last parts of the translation keys. */
export enum EReturnReason {
  sizing = 1,
  didNotLikeTheItem = 413,
  productLooksDifferentThenPicture = 4,
  itemReceivedDamaged = 6,
  wrongItemSent = 7,
  sizingTooSmall = 1181,
  sizingTooLarge = 1182,
  arrivedTooLate = 1183,
  foundBetterPrice = 1184,
  orderItemMultipleSizes = 1185,
}

/** Customer care handles returns with these reasons itself. */
export const RESTRICTED_RETURN_REASONS: readonly number[] = [
  EReturnReason.itemReceivedDamaged,
  EReturnReason.wrongItemSent,
];

export enum EOrderHistoryTab {
  ORDERS = 0,
  RETURNS = 1,
}

export const CUSTOMER_CARE_EMAIL = settings.customerCareEmail;
