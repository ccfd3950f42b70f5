import type { BrazeProperties } from '../../telemetry/engagement/braze';
import { BrazePropertyKeys as Key } from '../../telemetry/engagement/brazeNames';
import type { ProductErrand } from './productPage';

type View = Extract<ProductErrand, { type: 'reportView' }>;

/** What the engagement platform learns of a product that was looked at. */
export const getViewProperties = (
  { product, gender, language }: View,
  { isSale, isPrivateSale }: { isSale: boolean; isPrivateSale: boolean },
): BrazeProperties => {
  const textOf = (texts: Record<string, string> | null | undefined) => texts?.[language] ?? '';
  const { brand, category } = product;
  const price = product.price?.[0];
  return {
    [Key.IsSale]: isSale,
    [Key.IsPrivateSale]: isPrivateSale,
    [Key.Gender]: gender,
    [Key.ItemId]: product.id,
    [Key.ItemName]: textOf(product.name),
    [Key.ItemCategoryId]: String(category?.id ?? ''),
    [Key.ItemCategoryName]: textOf(category?.name),
    [Key.ItemBrandId]: String(brand?.id ?? ''),
    [Key.ItemBrandName]: textOf(brand?.name),
    [Key.Currency]: price?.currency ?? '',
    [Key.Price]: price?.lowestPrice?.amount ?? 0,
  };
};
