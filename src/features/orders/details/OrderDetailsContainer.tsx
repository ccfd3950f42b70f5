/*
 * Adapts an order from the shop's data to the flat props of `OrderDetailsItem`. The hook picks the
 * status, converts the payment and items, and replaces missing values; the container adds the
 * caller's date and callbacks.
 */
import { useFeatureFlag } from '../../../base/settings/featureFlags';
import type { OrderDetailFragment } from '../../../data/commerce/generated';
import { parseOrderDetailsItemAsProductWithSize } from '../../../data/products/parseItemAsProductWithSize';
import { getOrderDetailsPaymentMethod } from '../paymentMethodDisplay';
import { OrderDetailsItem, type OrderDetailsItemProps } from './OrderDetailsItem';

/**
 * Converts an order into the props of `OrderDetailsItem`. After a change, `updatedStatus` replaces the
 * order's own status.
 */
const useOrderDetailsContainer = (
  order: OrderDetailFragment,
  updatedStatus: string | undefined,
) => {
  const { multivariateOrderModificationStatusCodes } = useFeatureFlag();
  // The chosen status also decides whether the edit and cancel buttons appear. If the order says
  // "A" and the update says "B", the flag's list is searched for "B", so the buttons follow the
  // change at once.
  const status = updatedStatus ?? order.status ?? '';
  const { payment } = order;
  // Without a payment there is no currency, but the items are still converted, with an empty
  // currency.
  const currency = payment?.currency ?? '';
  return {
    id: `#${order.invoiceId ?? ''}`,
    status,
    shouldDisplayCTAs: multivariateOrderModificationStatusCodes.includes(status),
    isReturnable: order.isReturnable ?? false,
    paymentMethod: payment ? getOrderDetailsPaymentMethod(payment) : undefined,
    billingAddress: order.billingAddress,
    shippingAddress: order.shippingAddress,
    delivery: order.shipment,
    products: order.items.map((line) => parseOrderDetailsItemAsProductWithSize(line, currency)),
    currency,
    taxes: payment?.taxes,
    totals: {
      totalFormatted: payment?.totals?.totalFormatted ?? undefined,
      finalTotalFormatted: order.totalFormatted ?? undefined,
      subtotalFormatted: payment?.totals?.subtotalFormatted ?? undefined,
      shippingFormatted: payment?.totals?.shippingFormatted ?? undefined,
      returnFeeFormatted: payment?.totals?.returnFeeFormatted ?? undefined,
    },
  } satisfies Partial<OrderDetailsItemProps>;
};

type OrderDetailsContainerProps = Pick<
  OrderDetailsItemProps,
  | 'isOrderAReturn'
  | 'formattedDate'
  | 'onModifyOrderPress'
  | 'onCancelOrderPress'
  | 'onTrackOrderPress'
  | 'onReturnItemsPress'
  | 'onNavigateToProduct'
> & {
  item: OrderDetailFragment;
  updatedStatus?: string;
};

/**
 * The converted props are spread last, so they win over a caller's prop of the same name. The
 * conversion calls a hook, so it must run on every render and can't be made conditional.
 */
export const OrderDetailsContainer = ({
  item,
  updatedStatus,
  ...props
}: OrderDetailsContainerProps) => (
  <OrderDetailsItem {...props} {...useOrderDetailsContainer(item, updatedStatus)} />
);
