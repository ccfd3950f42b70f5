import type {
  GetReturnQuery,
  OrderDetailFragment,
  OrderDetailsFragment,
  OrderFragment,
  OrderSummaryFragment,
  ReturnFragment,
} from '../../data/commerce/generated';
import { RETURN_STATUSES } from './orderEnumerations';

/** One return with everything that the newer order service knows of it. */
export type ReturnDetails = NonNullable<GetReturnQuery['getReturn']>;

/** An order as either service lists it, or with its details. */
type OrderRecord =
  OrderSummaryFragment | OrderFragment | OrderDetailsFragment | OrderDetailFragment;

/** What a list of orders or returns shows. */
export type OrderTileItem = OrderRecord | ReturnFragment;

/**
 * Whether a record is a return of the newer order service. Its statuses don't say: a return may be
 * "received", and so may an order.
 */
export const isReturn = <Return extends ReturnFragment | ReturnDetails>(
  record: OrderRecord | Return,
): record is Return => 'returnAuthorizationNumber' in record || 'authorizationNumber' in record;

/**
 * Whether an order stands for its return, too: the older service has no other record of one. With the
 * newer service an order stays an order, whatever its status.
 */
export const isReturnedOrder = (
  { status }: Pick<OrderRecord, 'status'>,
  isOrdersReturnsV2Enabled: boolean,
): boolean => !isOrdersReturnsV2Enabled && RETURN_STATUSES.includes(status ?? '');

/** Identifies an entry of a list. */
export const getOrderKey = (entry: OrderTileItem): string =>
  (isReturn(entry) ? entry.returnAuthorizationNumber : entry.invoiceId) ?? '';
