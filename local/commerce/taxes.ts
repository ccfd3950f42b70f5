/*
 * Derives from a country's code and currency whether taxes are added to the price, and which rates
 * then apply. The warning and the rates both go through taxRule, so a country with a customs
 * warning has an empty list of rates.
 */
import type { LocalCountry } from '../data/types';
import { textIn } from './texts';

type TaxName = 'gst' | 'pst' | 'hst' | 'taxes';
type TaxRate = { name: TaxName; rate: number };

const CANADA: Record<string, TaxRate[]> = {
  ON: [{ name: 'hst', rate: 13 }],
  NB: [{ name: 'hst', rate: 15 }],
  NL: [{ name: 'hst', rate: 15 }],
  NS: [{ name: 'hst', rate: 14 }],
  PE: [{ name: 'hst', rate: 15 }],
  QC: [
    { name: 'gst', rate: 5 },
    { name: 'pst', rate: 9.975 },
  ],
  BC: [
    { name: 'gst', rate: 5 },
    { name: 'pst', rate: 7 },
  ],
};

/** "included": prices include taxes and duties. "unknown": customs will charge them on delivery. */
export function taxRule({ code, currency }: LocalCountry): 'added' | 'included' | 'unknown' {
  if (code === 'us' || code === 'ca') return 'added';
  return currency.code === 'USE' ? 'unknown' : 'included';
}

/** Shown beside the price if customs will charge duties and taxes. */
export const customsWarning = (country: LocalCountry, languageCode: string) =>
  taxRule(country) === 'unknown'
    ? textIn(
        languageCode,
        'Duties and taxes are due on delivery.|Les droits et taxes sont payables à la livraison.|関税・税金は配送時にお支払いください。|관세와 세금은 배송 시 부과됩니다.|关税与税费于收货时支付。',
      )
    : null;

export function taxRates(country: LocalCountry, stateCode: string | null | undefined): TaxRate[] {
  // Only the US and Canada get past this line.
  if (taxRule(country) !== 'added') return [];
  if (country.code === 'us') return [{ name: 'taxes', rate: 8.25 }];
  // Letter case does not matter: "qc" gives gst 5 and pst 9.975. A state that is null or not in
  // the table, such as AB, gets gst 5 alone.
  return CANADA[stateCode?.toUpperCase() ?? ''] ?? [{ name: 'gst', rate: 5 }];
}
