import { createShop } from './createShop';

/** For tests: sizes of different products, sold to all countries at full price, with several pieces left. */
export const listSellableSkus = (): string[] =>
  createShop()
    .products.filter(
      ({ isDisplayed, excludedCountries, prices }) =>
        isDisplayed &&
        excludedCountries.length === 0 &&
        !Object.values(prices).some((price) => price?.sale),
    )
    .flatMap(({ variants }) => variants.find(({ stock }) => stock > 4)?.sku ?? []);
