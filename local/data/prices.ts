import type { LocalCountry, LocalPrice, LocalProduct, LocalShop } from './types';

/** The country with this code, in upper or lower case. Unknown codes count as the United States. */
export function findCountry(shop: Pick<LocalShop, 'countries'>, code: string): LocalCountry {
  const wanted = code.toLowerCase();
  const country =
    shop.countries.find((one) => one.code === wanted) ??
    shop.countries.find((one) => one.code === 'us') ??
    shop.countries[0];
  if (!country) throw new Error('The shop has no countries');
  return country;
}

export function priceIn(product: LocalProduct, country: LocalCountry): LocalPrice {
  const price = product.prices[country.currency.code];
  if (!price) throw new Error(`Product ${product.id} has no price in ${country.currency.code}`);
  return price;
}

export const isPublicSaleOn = ({ clock, sales }: LocalShop) =>
  clock.now() > sales.publicStart && clock.now() < sales.publicEnd;

const isPrivateSaleOn = ({ clock, sales }: LocalShop) =>
  clock.now() > sales.privateStart && clock.now() < sales.privateEnd;

type LowestPrice = {
  amount: number;
  source: 'full_price' | 'markdown' | 'private_sale';
};

/**
 * The lowest price for a customer who may buy in these private sales. Private prices count only while the
 * private sales run.
 */
export function lowestPrice(
  shop: LocalShop,
  price: LocalPrice,
  privateSaleNames: readonly string[],
): LowestPrice {
  let lowest: LowestPrice = { amount: price.regular, source: 'full_price' };
  if (price.sale !== undefined && price.sale < lowest.amount) {
    lowest = { amount: price.sale, source: 'markdown' };
  }
  for (const name of isPrivateSaleOn(shop) ? privateSaleNames : []) {
    const amount = price.privateSales[name];
    if (amount !== undefined && amount < lowest.amount) lowest = { amount, source: 'private_sale' };
  }
  return lowest;
}

/** The discount in whole percent. All answers use it, so that the app shows the same number everywhere. */
export const percentBelow = ({ settings }: LocalShop, regular: number, amount: number): number =>
  settings.rates === 'unrounded'
    ? (1 - amount / regular) * 100
    : Math.round(((regular - amount) * 100) / regular);
