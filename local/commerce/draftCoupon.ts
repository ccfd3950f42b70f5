import type { DraftOrder } from './commerceState';
import { percentOff } from './coupons';
import { isFullPrice } from './orderTotals';

/** The customer's own code if it takes something off, else the automatic code. */
export function couponOf({ coupon, automaticCode, lines }: DraftOrder) {
  const takesOff = (code: string | undefined) => percentOff(code) > 0 && lines.some(isFullPrice);
  const isOwn = takesOff(coupon);
  const isAutomatic = !isOwn && takesOff(automaticCode);
  return { code: isAutomatic ? automaticCode : coupon, isOwn, isAutomatic };
}
