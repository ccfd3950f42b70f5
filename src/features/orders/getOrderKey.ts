import { isReturn } from './returnOrOrder';
import type { OrderTileItem } from './tile/useOrderTileContainer';

/** Identifies an entry of a list. */
export const getOrderKey = (entry: OrderTileItem): string =>
  (isReturn(entry) ? entry.returnAuthorizationNumber : entry.invoiceId) ?? '';
