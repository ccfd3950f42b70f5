import type { DraftOrder } from './commerceState';
import { lineDiscount } from './orderTotals';

/** The customer's own code while it takes something off, else the one that applies by itself. */
export function couponOf({ coupon, automaticCode, lines }: DraftOrder) {
  const takesOff = (code: string | undefined) => lines.some((line) => lineDiscount(line, code) > 0);
  const isOwn = takesOff(coupon);
  const isAutomatic = !isOwn && takesOff(automaticCode);
  return { code: isAutomatic ? automaticCode : coupon, isOwn, isAutomatic };
}
