/*
 * Adds up the taxes of orders and returns, counting missing amounts as 0.
 */
import { precisionRound } from '../../base/numbers';
import { amountFromText } from '../analytics/amountFromText';
import type { Maybe, MaybeString } from '../analytics/defineEvent';
import type { OrderTaxes } from '../orderForEvents';

export function calculateTaxesOnOrder(taxes: Maybe<OrderTaxes>): number {
  const amount = (part: keyof OrderTaxes) => taxes?.[part]?.amountValue || 0;
  // A total of 0 counts as missing, so the parts are added: 5 + 9.98 gives 14.98. Rounding removes
  // floating-point remainders.
  return amount('taxes') || precisionRound(amount('hst') + amount('gst') + amount('pst'), 2);
}

export const calculateTaxesOnReturn = (
  lines: Maybe<readonly Maybe<{ amountFormatted?: MaybeString }>[]>,
): number =>
  precisionRound(
    (lines ?? []).reduce((sum, line) => sum + (amountFromText(line?.amountFormatted) || 0), 0),
    2,
  );
