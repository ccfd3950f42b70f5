import { EOrderStatus } from './orderEnumerations';

/** Nothing more happens with these by itself; their status stands out. */
export const isStopped = (status: string | null | undefined): boolean =>
  status === EOrderStatus.CANCELLED || status === EOrderStatus.HOLD;
