import type { OrderDetailsItemFragment } from '../../data/commerce/generated';

/**
 * Identifies a line of an order. `id` isn't enough: it is the product's id, and an order may have several
 * sizes of a product.
 */
export type ReturnItemKey = Pick<OrderDetailsItemFragment, 'id' | 'itemId' | 'sku'>;

/** A line of an order, with the id of that order. */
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
