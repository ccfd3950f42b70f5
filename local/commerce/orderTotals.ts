import type { LocalCountry, LocalCurrency } from '../data/types';
import type { OrderLine } from './commerceState';
import { percentOff } from './coupons';
import { formatMoney, roundMoney, toMinorUnits } from './money';
import { taxRates, taxRule } from './taxes';
import { textIn } from './texts';

type Charged = {
  lines: readonly OrderLine[];
  country: LocalCountry;
  stateCode?: string | null;
  delivery: number;
  coupon?: string;
};

type Priced = Pick<OrderLine, 'paid' | 'regular'>;

/** Discount codes apply only to pieces at full price. */
export const isFullPrice = ({ paid, regular }: Priced) => paid >= regular;

/** Rounded for each piece, so that the prices of the pieces add up to the order's subtotal. */
export const lineDiscount = (line: Priced, coupon: string | undefined, currency: LocalCurrency) =>
  isFullPrice(line) ? roundMoney((line.paid * percentOff(coupon)) / 100, currency) : 0;

/** What the customer pays for a piece, after the discount code. */
export const chargedFor = (line: Priced, coupon: string | undefined, currency: LocalCurrency) =>
  roundMoney(line.paid - lineDiscount(line, coupon, currency), currency);

/** All amounts of an order. Every place that shows or charges an order uses them. */
export function totalsOf({ lines, country, stateCode, delivery, coupon }: Charged) {
  const { currency } = country;
  const round = (amount: number) => roundMoney(amount, currency);
  const subTotal = round(lines.reduce((sum, line) => sum + chargedFor(line, coupon, currency), 0));
  const taxes = taxRates(country, stateCode).map(({ name, rate }) => ({
    name,
    rate,
    amount: round(((subTotal + delivery) * rate) / 100),
  }));
  const tax = round(taxes.reduce((sum, { amount }) => sum + amount, 0));
  return {
    /** After the discount, because the app's summaries don't show the discount in a line of its own. */
    subTotal,
    discount: round(lines.reduce((sum, line) => sum + lineDiscount(line, coupon, currency), 0)),
    taxes,
    tax,
    delivery,
    total: round(subTotal + delivery + tax),
  };
}

/** The prices of a draft order. Taxes are missing until the address is known. */
export function toDraftPrices(charged: Charged, isAddressKnown: boolean, languageCode: string) {
  const { country } = charged;
  const { currency } = country;
  const rule = taxRule(country);
  const waits = rule === 'added' && !isAddressKnown;
  const totals = totalsOf(charged);
  const total = waits ? roundMoney(totals.total - totals.tax, currency) : totals.total;
  const isIncluded = rule === 'included';
  return {
    tax: waits ? 0 : totals.tax,
    taxFormatted: waits ? 'to_be_calculated' : formatMoney(totals.tax, currency),
    taxMessage: null,
    isTaxIncluded: isIncluded,
    duty: 0,
    dutyFormatted: formatMoney(0, currency),
    dutyMessage: isIncluded ? textIn(languageCode, 'Included|Inclus|込み|포함|已含') : null,
    isDutyIncluded: isIncluded,
    shipping: totals.delivery,
    shippingFormatted: formatMoney(totals.delivery, currency),
    subTotal: totals.subTotal,
    subTotalFormatted: formatMoney(totals.subTotal, currency),
    discount: totals.discount,
    discountFormatted: formatMoney(totals.discount, currency),
    total,
    totalMinorUnits: toMinorUnits(total, currency),
    totalFormatted: formatMoney(total, currency),
    totalMessage: null,
  };
}
