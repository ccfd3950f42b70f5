import { precisionRound } from '../../base/numbers';
import type { PriceFragment } from '../catalogue/generated';
import type { DisplayPrice } from './displayPrice';

type HalcyraPriceOptions = {
  price: PriceFragment | null | undefined;
  displayCurrency?: boolean;
  displayDiscount?: boolean;
  /** Whether reduced prices may be shown at all. */
  allowDiscount?: boolean;
};

const NO_PRICE: DisplayPrice = {
  currencyCode: '',
  currentPrice: '',
  currentPriceValue: 0,
  regularPrice: '',
  regularPriceValue: 0,
  isPrivateSale: false,
};

/** The catalogue may send a computed price as 89.99999999999999. */
const toAmount = (value: number | null | undefined) =>
  typeof value === 'number' ? precisionRound(value, 2) : null;

export function parseHalcyraPrice({
  price,
  displayCurrency = false,
  displayDiscount = false,
  allowDiscount = false,
}: HalcyraPriceOptions): DisplayPrice {
  const regular = toAmount(price?.regularPrice);
  const lowest = toAmount(price?.lowestPrice?.amount);
  const source = price?.lowestPrice?.source;
  if (!price || regular === null || lowest === null) return { ...NO_PRICE };

  // "USE" is the catalogue's code for a second price list in US dollars.
  const currencyCode = price.currency === 'USE' ? 'USD' : (price.currency ?? '');
  const suffix = displayCurrency && currencyCode ? ` ${currencyCode}` : '';
  const format = price.format ?? '%s';
  // A function, because "$" has a special meaning in a replacement text.
  const write = (amount: number) => format.replace('%s', () => String(amount)) + suffix;

  const isReduced = allowDiscount && source !== 'full_price';
  const hasReduction = allowDiscount && lowest !== 0 && lowest < regular;
  return {
    currencyCode,
    ...(isReduced
      ? {
          currentPrice: write(lowest),
          currentPriceValue: lowest,
          regularPrice: write(regular),
          regularPriceValue: regular,
        }
      : { currentPrice: write(regular), currentPriceValue: regular }),
    ...(displayDiscount &&
      hasReduction && {
        // Multiplied before the division: otherwise 14.5 % could become 14.499…, and be rounded down.
        discountPercentage: Math.round(((regular - lowest) * 100) / regular),
      }),
    isPrivateSale: isReduced && source !== 'markdown',
  };
}
