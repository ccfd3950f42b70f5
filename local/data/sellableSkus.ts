import { createShop } from './createShop';

/** For tests: sizes of different products that anybody can buy, several times and at full price. */
export const listSellableSkus = (): string[] =>
  createShop()
    .products.filter(
      ({ isDisplayed, excludedCountries, prices }) =>
        isDisplayed &&
        excludedCountries.length === 0 &&
        !Object.values(prices).some((price) => price?.sale),
    )
    .flatMap(({ variants }) => variants.find(({ stock }) => stock > 4)?.sku ?? []);
