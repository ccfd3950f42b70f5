import { isReturn } from './returnOrOrder';
import type { OrderTileItem } from './tile/useOrderTileContainer';

/** Tells the entries of a list apart. */
export const getOrderKey = (entry: OrderTileItem): string =>
  (isReturn(entry) ? entry.returnAuthorizationNumber : entry.invoiceId) ?? '';
