import type { LocalCurrency } from '../data/types';

const WITHOUT_CENTS = ['JPY', 'KRW'];

export const roundMoney = (amount: number, { code }: LocalCurrency) =>
  WITHOUT_CENTS.includes(code) ? Math.round(amount) : Math.round(amount * 100) / 100;

/**
 * Formats an amount for the customer, with cents only if there are any. Leaves out thousands separators,
 * because the app shows the catalogue's prices without them, too.
 */
export function formatMoney(amount: number, currency: LocalCurrency) {
  const rounded = roundMoney(amount, currency);
  const text = Number.isInteger(rounded) ? String(rounded) : rounded.toFixed(2);
  return currency.format.replace('%s', () => text);
}

export const currencyCode = ({ code }: LocalCurrency) => (code === 'USE' ? 'USD' : code);

export const formatWithCode = (amount: number, currency: LocalCurrency) =>
  `${formatMoney(amount, currency)} ${currencyCode(currency)}`;

export const toMinorUnits = (amount: number, currency: LocalCurrency) =>
  Math.round(amount * (WITHOUT_CENTS.includes(currency.code) ? 1 : 100));

/** Converts a price from US dollars, and rounds it to a multiple of the currency's `step`. */
export const fromDollars = (dollars: number, { rate, step }: LocalCurrency) =>
  Math.round((dollars * rate) / step) * step;
