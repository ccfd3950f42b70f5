import type { OrderDetailsItemFragment } from '../../data/commerce/generated';

/** A line of an order. `id` alone is the product's, which an order may hold in several sizes. */
export type ReturnItemKey = Pick<OrderDetailsItemFragment, 'id' | 'itemId' | 'sku'>;

/** A line that the customer may send back, with the order that it is returned under. */
export type ReturnItem = OrderDetailsItemFragment & { originalOrderId: string };

export const getReturnItemKey = ({ id, itemId, sku }: ReturnItemKey): string =>
  [id, itemId, sku].join(' ');

export const isSameReturnItem = (one: ReturnItemKey, other: ReturnItemKey): boolean =>
  getReturnItemKey(one) === getReturnItemKey(other);

export const canReturn = ({ isReturnable, hasBeenReturned }: ReturnItem): boolean =>
  isReturnable === true && !hasBeenReturned;

/** In percent, without rounding errors. */
export const getDiscount = ({ discountRate }: Pick<ReturnItem, 'discountRate'>): number =>
  Number((discountRate ?? 0).toFixed(2));
