import { ReturnStatus } from '../../../data/commerce/generated';
import { parseReturnDetailsItemAsProductWithSize } from '../../../data/products/parseItemAsProductWithSize';
import { getOrderDetailsPaymentMethod } from '../paymentMethodDisplay';
import type { ReturnDetails } from '../returnOrOrder';
import { OrderDetailsItem, type OrderDetailsItemProps } from './OrderDetailsItem';

type ReturnDetail = NonNullable<ReturnDetails['details']>[number];
type ReturnedItem = NonNullable<ReturnDetail['items']>[number];

/** The shop doesn't say whether an item was reduced, so the app compares the item's two prices. */
const toProduct = (item: ReturnedItem, currency: string) => {
  const product = parseReturnDetailsItemAsProductWithSize(item, currency);
  const { formatSale, formatRegular } = product.price;
  return { ...product, isSale: formatSale !== '' && formatSale !== formatRegular };
};

/**
 * Converts one part of a return into the props of `OrderDetailsItem`. The payment is hidden while the part is
 * "created" or "processed", because nothing has been refunded yet.
 */
function toReturnDetailsItem(
  { status, dateProcessed, refundInvoice, items, payment }: ReturnDetail,
  currency: string,
) {
  const total = payment?.totalFormatted ?? undefined;
  return {
    status: status ?? '',
    isOrderAReturn: true,
    isV2Return: true,
    returnInvoice: refundInvoice ?? '',
    refundDate: dateProcessed ?? '',
    shouldDisplayPaymentInfo: status !== ReturnStatus.Created && status !== ReturnStatus.Processed,
    paymentMethod: payment ? getOrderDetailsPaymentMethod(payment) : undefined,
    products: (items ?? []).map((item) => toProduct(item, currency)),
    currency,
    taxes: (payment?.tax ?? []).map(({ label, amountFormatted }) => ({
      label: label ?? '',
      amountFormatted: amountFormatted ?? '',
    })),
    totals: {
      totalFormatted: total,
      finalTotalFormatted: total,
      subtotalFormatted: payment?.subtotalFormatted ?? undefined,
      returnFeeFormatted: payment?.returnFeeFormatted ?? undefined,
    },
  } satisfies Partial<OrderDetailsItemProps>;
}

type ReturnDetailsContainerProps = Pick<
  OrderDetailsItemProps,
  'id' | 'index' | 'formattedDate' | 'currency' | 'onNavigateToProduct'
> & { item: ReturnDetail };

export const ReturnDetailsContainer = ({
  item,
  currency,
  ...props
}: ReturnDetailsContainerProps) => (
  <OrderDetailsItem {...props} {...toReturnDetailsItem(item, currency)} />
);
