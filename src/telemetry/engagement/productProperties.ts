/*
 * Turns a product line into the flat set of properties that the engagement events carry.
 */
import type { ProductWithSizeFragment } from '../../data/commerce/generated';
import { BrazePropertyKeys as Key } from './brazeNames';
import type { BrazeProperties } from './braze';

/**
 * Only these fields are read. A sale price of 0 counts as none: with a regular price of 120 the
 * value is 120. Without a brand or category, its id and name are undefined, while a missing
 * currency ends as empty text.
 */
type Line = Pick<
  ProductWithSizeFragment,
  'id' | 'name' | 'gender' | 'brand' | 'category' | 'size' | 'price' | 'isSale' | 'isPrivateSale'
>;

/** Describes an item of the bag or the wishlist for the engagement platform. */
export const getBrazeProductActionEventProperties = (
  { id, name, gender, brand, category, size, price, isSale, isPrivateSale }: Line,
  fallbackCurrency?: string | null,
): BrazeProperties => ({
  [Key.ItemId]: String(id),
  [Key.ItemName]: name,
  [Key.Gender]: gender,
  [Key.ItemBrandId]: brand?.id.toString(),
  [Key.ItemBrandName]: brand?.name,
  [Key.ItemCategoryId]: category?.id.toString(),
  [Key.ItemCategoryName]: category?.name,
  [Key.ProductSize]: size.displaySizeName,
  [Key.ItemVariant]: size.sku,
  [Key.Value]: price.sale || price.regular || 0,
  [Key.Currency]: price.currency || fallbackCurrency || '',
  [Key.IsSale]: isSale,
  [Key.IsPrivateSale]: isPrivateSale,
});
