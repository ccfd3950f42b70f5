import type { LocalShop } from '../data/types';
import type { DraftOrder } from './commerceState';
import { lineDiscount } from './orderTotals';

/** The customer's own code while it takes something off, else the one that applies by itself. */
export function couponOf({ settings }: LocalShop, { coupon, lines }: DraftOrder) {
  const takesOff = (code: string | undefined) => lines.some((line) => lineDiscount(line, code) > 0);
  const automatic = settings.automaticCode ?? undefined;
  const isOwn = takesOff(coupon);
  const isAutomatic = !isOwn && takesOff(automatic);
  return { code: isAutomatic ? automatic : coupon, isOwn, isAutomatic };
}
