import type { ReturnItemsByOrderIdMutationVariables } from '../../data/commerce/generated';
import { RESTRICTED_RETURN_REASONS } from '../orders/orderEnumerations';
import { isSameReturnItem, type ReturnItemKey } from './returnItem';

/** One item of the return. `reasonId` is missing until the customer has chosen a reason. */
export type ReturnItemInput = ReturnItemKey & { originalOrderId: string; reasonId?: number };

/** The return that the customer is putting together. */
export type ReturnFormValues = {
  customerId?: number;
  /** Where the parcel is sent from. */
  addressId?: number;
  items?: readonly ReturnItemInput[];
  /** The return numbers that these orders already had when the customer chose the items. */
  earlierReturns?: readonly string[];
  returnPolicy?: boolean;
  /**
   * The customer has pressed "Back". The closing screen still shows the address, but the next return starts
   * without it.
   */
  isGivenUp?: boolean;
};

export const setReason = (
  { items, ...others }: ReturnFormValues,
  item: ReturnItemKey,
  reasonId: number,
): ReturnFormValues => ({
  ...others,
  items: items?.map((one) => (isSameReturnItem(one, item) ? { ...one, reasonId } : one)),
});

/** Whether customer care has to check an item first. If so, the app can't request the return. */
export const hasRestrictedReason = ({ items = [] }: ReturnFormValues): boolean =>
  items.some(({ reasonId }) => reasonId && RESTRICTED_RETURN_REASONS.includes(reasonId));

export const listMissing = ({
  customerId,
  addressId,
  items = [],
  returnPolicy,
}: ReturnFormValues): (keyof ReturnFormValues)[] => [
  ...(customerId ? [] : (['customerId'] as const)),
  ...(addressId ? [] : (['addressId'] as const)),
  ...(items.length > 0 && items.every(({ reasonId }) => reasonId) ? [] : (['items'] as const)),
  ...(returnPolicy ? [] : (['returnPolicy'] as const)),
];

/**
 * The variables of the mutation. Undefined if the return is incomplete, or if customer care has to check an
 * item first.
 */
export function toReturnVariables(
  values: ReturnFormValues,
): ReturnItemsByOrderIdMutationVariables | undefined {
  const { customerId, addressId, items = [] } = values;
  if (!customerId || !addressId || listMissing(values).length > 0 || hasRestrictedReason(values)) {
    return undefined;
  }
  return {
    customerId,
    addressId,
    items: items.flatMap(({ id, sku, originalOrderId, reasonId }) =>
      reasonId ? [{ id, sku, originalOrderId, reasonId }] : [],
    ),
  };
}
