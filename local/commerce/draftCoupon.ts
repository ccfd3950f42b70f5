import type { DraftOrder } from './commerceState';
import { percentOff } from './coupons';
import { isFullPrice } from './orderTotals';

/** The automatic code applies only if the customer's own code takes nothing off. */
export function couponOf({ coupon, automaticCode, lines }: DraftOrder) {
  const takesOff = (code: string | undefined) => percentOff(code) > 0 && lines.some(isFullPrice);
  const isOwn = takesOff(coupon);
  const isAutomatic = !isOwn && takesOff(automaticCode);
  return { code: isAutomatic ? automaticCode : coupon, isOwn, isAutomatic };
}
