/*
 * Builds the events for an edited and a cancelled order. Both take the same order properties from
 * one function and add their own reason, looked up by its code. The result is only returned;
 * sending it is up to the caller.
 */
import { getOrderItemIdsAndBrands } from '../analytics/joinedItemFields';
import type { OrderForEvents } from '../orderForEvents';
import { OrderAnalyticsReason } from '../orderReasons';
import type { BrazeEvent, BrazeProperties } from './braze';
import { BrazeEventName, BrazePropertyKeys as Key } from './brazeNames';
import { calculateTaxesOnOrder } from './taxes';

/**
 * Missing amounts become 0 and missing texts become empty, so an incomplete order still gives a
 * full set of properties.
 */
function getCommonOrderProperties(order: OrderForEvents): BrazeProperties {
  const { payment } = order;
  // Gives joined strings whose positions match across the lists: two items give ids such as "1,2".
  const items = getOrderItemIdsAndBrands(order.items);
  return {
    [Key.TransactionId]: order.orderId,
    [Key.OrderValue]: payment?.totals?.total || 0,
    [Key.OrderSize]: order.items?.length ?? 0,
    [Key.Currency]: payment?.currency || '',
    [Key.ShippingAmount]: payment?.totals?.shipping || 0,
    [Key.Location]: order.shippingAddress?.countryCode || '',
    [Key.Tax]: calculateTaxesOnOrder(payment?.taxes),
    [Key.ItemIds]: items.ids,
    [Key.ItemVariants]: items.skus,
    [Key.ItemSizes]: items.sizes,
    [Key.ItemBrandIds]: items.brandIds,
    [Key.ItemBrandNames]: items.brandNames,
  };
}

/**
 * A code without an entry in the reason table gives an empty reason.
 */
export const createOrderEditedBrazeEvent = (order: OrderForEvents, reason: string): BrazeEvent => ({
  name: BrazeEventName.orderEdited,
  properties: {
    ...getCommonOrderProperties(order),
    [Key.OrderEditReason]: OrderAnalyticsReason[reason] ?? '',
  },
});

export const createOrderCancelledBrazeEvent = (
  order: OrderForEvents,
  reason: string,
): BrazeEvent => ({
  name: BrazeEventName.orderCancelled,
  properties: {
    ...getCommonOrderProperties(order),
    [Key.OrderCancelReason]: OrderAnalyticsReason[reason] ?? '',
  },
});
