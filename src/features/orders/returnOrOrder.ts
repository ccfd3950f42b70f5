import type {
  GetReturnQuery,
  OrderDetailFragment,
  OrderDetailsFragment,
  OrderFragment,
  OrderSummaryFragment,
  ReturnFragment,
} from '../../data/commerce/generated';
import { RETURN_STATUSES } from './orderEnumerations';

/** A return with all its details, from the newer order service. */
export type ReturnDetails = NonNullable<GetReturnQuery['getReturn']>;

/** An order from either order service, in a list or with all its details. */
type OrderRecord =
  OrderSummaryFragment | OrderFragment | OrderDetailsFragment | OrderDetailFragment;

/** An entry in a list of orders or returns. */
export type OrderTileItem = OrderRecord | ReturnFragment;

/**
 * Whether a record is a return from the newer order service. The status can't tell: returns and orders can
 * both be "received".
 */
export const isReturn = <Return extends ReturnFragment | ReturnDetails>(
  record: OrderRecord | Return,
): record is Return => 'returnAuthorizationNumber' in record || 'authorizationNumber' in record;

/** True for a returned order of the older service. The newer service has separate returns instead. */
export const isReturnedOrder = (
  { status }: Pick<OrderRecord, 'status'>,
  isOrdersReturnsV2Enabled: boolean,
): boolean => !isOrdersReturnsV2Enabled && RETURN_STATUSES.includes(status ?? '');

export const getOrderKey = (entry: OrderTileItem): string =>
  (isReturn(entry) ? entry.returnAuthorizationNumber : entry.invoiceId) ?? '';
