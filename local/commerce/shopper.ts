/*
 * Combines customer, product and size data for carts, wishlists and product lists. `findVariant`
 * resolves a sku, and `toLineItem` converts the result for a shopper.
 */
import { toLanguage } from '../data/texts';
import type { LocalShop } from '../data/types';
import { toCommerceProduct, toCommerceSize } from './commerceProduct';
import type { Shopper } from './commerceProduct';
import type { Customer } from './commerceState';

/**
 * For a guest `privateSales` is undefined, while a customer without tags has an empty list.
 */
export const toShopper = (
  country: string,
  languageCode: string,
  customer: Customer | undefined,
): Shopper => ({
  country,
  language: toLanguage(languageCode),
  privateSales: customer?.privateSaleTags,
});

export function findVariant(shop: LocalShop, sku: string) {
  // The map leads only to the product; its variants are then searched for the exact size.
  const product = shop.productBySku.get(sku);
  const variant = product?.variants.find((one) => one.sku === sku);
  return product && variant ? { product, variant } : undefined;
}

/** One piece of a cart or wishlist; undefined for an unknown sku. */
export function toLineItem(shop: LocalShop, sku: string, shopper: Shopper) {
  const found = findVariant(shop, sku);
  return (
    found && {
      ...toCommerceProduct(shop, found.product, shopper),
      __typename: 'ProductWithSize' as const,
      size: toCommerceSize(shop, found.variant, shopper),
    }
  );
}

/** What the customer pays now. */
export const currentPrice = (item: {
  /**
   * `isSale` decides, not whether `sale` is lower.
   */
  isSale: boolean;
  price: { regular: number; sale: number };
}) => (item.isSale ? item.price.sale : item.price.regular);
