import type { GetReturnableItemsQuery } from '../../../data/commerce/generated';
import { canReturn, isSameReturnItem, type ReturnItem } from '../returnItem';

type ReturnableOrders = NonNullable<GetReturnableItemsQuery['getReturnableItems']>['collection'];

/** An order in the list, under the number that the customer knows: the invoice's. */
export type ReturnableOrderSection = {
  key: string;
  orderDate: string;
  orderId: string;
  data: ReturnItem[];
};

export const toSections = (orders: ReturnableOrders): ReturnableOrderSection[] =>
  orders.map(({ orderId, invoiceId, orderDate, formattedOrderDate, items }) => ({
    key: orderId,
    orderDate: formattedOrderDate || orderDate || '',
    orderId: invoiceId ?? '',
    data: items.map((item) => ({ ...item, originalOrderId: orderId })),
  }));

export const hasReturnableItem = (sections: readonly ReturnableOrderSection[]): boolean =>
  sections.some(({ data }) => data.some(canReturn));

/** In the order in which they were chosen last. */
export const toggleItem = (chosen: readonly ReturnItem[], item: ReturnItem): ReturnItem[] => {
  const others = chosen.filter((one) => !isSameReturnItem(one, item));
  return others.length < chosen.length ? others : [...others, item];
};

/** As the list shows them now: some may have been returned since, or speak another language. */
export const readChosen = (
  chosen: readonly ReturnItem[],
  sections: readonly ReturnableOrderSection[],
): ReturnItem[] => {
  const items = sections.flatMap(({ data }) => data);
  return chosen
    .map((item) => items.find((one) => isSameReturnItem(one, item)) ?? item)
    .filter(canReturn);
};
