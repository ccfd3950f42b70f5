import type { ReturnItemsByOrderIdMutationVariables } from '../../data/commerce/generated';
import { RESTRICTED_RETURN_REASONS } from '../orders/orderEnumerations';
import { isSameReturnItem, type ReturnItemKey } from './returnItem';

/** One piece of the request; its reason is missing until the customer has chosen one. */
export type ReturnItemInput = ReturnItemKey & { originalOrderId: string; reasonId?: number };

/** The return that the customer is putting together. */
export type ReturnFormValues = {
  customerId?: number;
  /** Where the parcel is sent from. */
  addressId?: number;
  items?: readonly ReturnItemInput[];
  /** Numbers that pieces of these orders had when the items were chosen. */
  earlierReturns?: readonly string[];
  returnPolicy?: boolean;
  /** "Back" was pressed: the address goes with the next pieces, when its screen has slid away. */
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

/** Customer care looks at such a piece first: nothing can be requested meanwhile. */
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

/** What the server is sent; nothing while it could not be a return. */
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
