import type { MessageKey } from '../../../i18n/messageKeys';
import { isTaxKnown, type DraftOrder } from '../draftOrderTypes';

/** What prices depend on, of the draft that the customer was last shown. */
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

/** New addresses name their country in small letters, corrected ones in capitals. */
const areSame = (one: string | null | undefined, other: string | null | undefined) =>
  (one ?? '').toLowerCase() === (other ?? '').toLowerCase();

/** What a customer reads when another destination has changed the prices, and what counts from now on. */
export function comparePrices(
  seen: PriceContext,
  order: DraftOrder,
): { seen: PriceContext; message?: MessageKey } {
  const now = contextOf(order);
  // The first prices of a checkout are no change.
  if (!seen.currency) return { seen: now };
  // An order that goes nowhere yet has no new destination.
  if (!order.selectedShippingAddress.id) return { seen };
  const isSameCountry = areSame(now.country, seen.country);
  if (isSameCountry && areSame(now.state, seen.state)) return { seen: now };
  const isSameCurrency = areSame(now.currency, seen.currency);
  // Nor are taxes that nobody knew before.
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
