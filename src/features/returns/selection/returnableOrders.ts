import type { GetReturnableItemsQuery } from '../../../data/commerce/generated';
import { canReturn, isSameReturnItem, type ReturnItem } from '../returnItem';

type ReturnableOrders = NonNullable<GetReturnableItemsQuery['getReturnableItems']>['collection'];

/** An order in the list. `orderId` is its invoice number, which the customer knows. */
export type ReturnableOrderSection = {
  key: string;
  orderDate: string;
  orderId: string;
  data: ReturnItem[];
};

export const toSections = (orders: Readonly<ReturnableOrders>): ReturnableOrderSection[] =>
  orders.map(({ orderId, invoiceId, orderDate, formattedOrderDate, items }) => ({
    key: orderId,
    orderDate: formattedOrderDate || orderDate || '',
    orderId: invoiceId ?? '',
    data: items.map((item) => ({ ...item, originalOrderId: orderId })),
  }));

export const hasReturnableItem = (sections: readonly ReturnableOrderSection[]): boolean =>
  sections.some(({ data }) => data.some(canReturn));

/** Adds or removes an item. A new one goes to the end. */
export const toggleItem = (chosen: readonly ReturnItem[], item: ReturnItem): ReturnItem[] => {
  const others = chosen.filter((one) => !isSameReturnItem(one, item));
  return others.length < chosen.length ? others : [...others, item];
};

/** Updates the chosen items from the list, and leaves out items that have been returned meanwhile. */
export const readChosen = (
  chosen: readonly ReturnItem[],
  sections: readonly ReturnableOrderSection[],
): ReturnItem[] => {
  const items = sections.flatMap(({ data }) => data);
  return chosen
    .map((item) => items.find((one) => isSameReturnItem(one, item)) ?? item)
    .filter(canReturn);
};
