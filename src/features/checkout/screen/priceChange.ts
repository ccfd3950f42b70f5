import type { MessageKey } from '../../../i18n/messageKeys';
import { isTaxKnown, type DraftOrder } from '../draftOrderTypes';

/** The parts of a draft that can change with its destination. */
export type PriceContext = {
  currency?: string | null;
  tax?: string | null;
  country?: string | null;
  state?: string | null;
};

const contextOf = ({ currency, prices, selectedShippingAddress }: DraftOrder): PriceContext => ({
  currency: currency.code,
  tax: prices.taxFormatted,
  country: selectedShippingAddress.countryCode,
  state: selectedShippingAddress.stateCode,
});

/** New addresses have a country code in lower case, corrected ones in upper case. */
const areSame = (one: string | null | undefined, other: string | null | undefined) =>
  (one ?? '').toLowerCase() === (other ?? '').toLowerCase();

/**
 * Returns a message if a new destination may have changed the prices. Pass the returned `seen` to the next
 * call.
 */
export function comparePrices(
  seen: PriceContext,
  order: DraftOrder,
): { seen: PriceContext; message?: MessageKey } {
  const now = contextOf(order);
  // These are the checkout's first prices: there is nothing to compare.
  if (!seen.currency) return { seen: now };
  // Without an address, there is no new destination.
  if (!order.selectedShippingAddress.id) return { seen };
  const isSameCountry = areSame(now.country, seen.country);
  if (isSameCountry && areSame(now.state, seen.state)) return { seen: now };
  const isSameCurrency = areSame(now.currency, seen.currency);
  // If the taxes weren't known before, don't report them as changed.
  if (!isTaxKnown(seen.tax)) {
    return { seen: now, message: isSameCurrency ? undefined : 'checkout.currencyChangeMessage' };
  }
  const isSameTax = areSame(now.tax, seen.tax);
  if (!isSameCurrency) {
    return {
      seen: now,
      message: isSameTax
        ? 'checkout.currencyChangeMessage'
        : 'checkout.currencyAndDutyTaxChangeMessage',
    };
  }
  if (!isSameTax || !isSameCountry) {
    return { seen: now, message: 'checkout.dutyTaxChangeMessage' };
  }
  return { seen };
}
