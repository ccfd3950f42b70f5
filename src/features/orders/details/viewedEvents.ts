import type { OrderDetailFragment } from '../../../data/commerce/generated';
import { amountFromText } from '../../../telemetry/analytics/amountFromText';
import { getOrderItemIdsAndBrands } from '../../../telemetry/analytics/joinedItemFields';
import type { BrazeEvent } from '../../../telemetry/engagement/braze';
import { BrazeEventName, BrazePropertyKeys as Key } from '../../../telemetry/engagement/brazeNames';
import { calculateTaxesOnOrder, calculateTaxesOnReturn } from '../../../telemetry/engagement/taxes';
import type { ReturnDetails } from '../returnOrOrder';

type Items = Parameters<typeof getOrderItemIdsAndBrands>[0];

const toItemProperties = (items: Items) => {
  const { ids, skus, brandIds, brandNames, sizes } = getOrderItemIdsAndBrands(items);
  return {
    [Key.OrderSize]: items?.length ?? 0,
    [Key.ItemIds]: ids,
    [Key.ItemVariants]: skus,
    [Key.ItemBrandIds]: brandIds,
    [Key.ItemBrandNames]: brandNames,
    [Key.ItemSizes]: sizes,
  };
};

export const createViewedOrderEvent = (order: OrderDetailFragment): BrazeEvent => ({
  name: BrazeEventName.orderViewed,
  properties: {
    [Key.OrderId]: order.orderId,
    [Key.OrderStatus]: order.status,
    [Key.OrderValue]: order.payment?.totals?.total ?? 0,
    [Key.Currency]: order.payment?.currency ?? '',
    [Key.ShippingAmount]: order.payment?.totals?.shipping,
    [Key.OrderShippingCountry]: order.shippingAddress?.countryCode,
    [Key.Tax]: calculateTaxesOnOrder(order.payment?.taxes),
    ...toItemProperties(order.items),
  },
});

/** A return can have several refunds. The event contains only the first one. */
export const createViewedReturnEvent = ({
  authorizationNumber,
  status,
  currency,
  details,
}: ReturnDetails): BrazeEvent => {
  const refund = details?.find(({ payment }) => payment)?.payment;
  return {
    name: BrazeEventName.orderViewed,
    properties: {
      [Key.OrderId]: authorizationNumber,
      [Key.OrderStatus]: status,
      [Key.OrderValue]: amountFromText(refund?.totalFormatted) || 0,
      [Key.Currency]: currency ?? '',
      [Key.Tax]: calculateTaxesOnReturn(refund?.tax),
      ...toItemProperties(details?.flatMap(({ items }) => items ?? [])),
    },
  };
};
