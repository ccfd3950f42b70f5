import type { ProductWithSizeFragment } from '../../data/commerce/generated';

/** A piece of the bag or the wishlist: one size of one product. */
export type LineItem = ProductWithSizeFragment;

/** What a piece costs now. */
export const priceOf = ({ price }: Pick<LineItem, 'price'>): number =>
  price.sale || price.regular || 0;

type Titled = { brand?: { name?: string } | null; name: string };

/** How a toast names a piece. */
export const titleOf = ({ brand, name }: Titled): string => `${brand?.name ?? ''} - ${name}`;

/** Sold out, or taken off sale: it can only be removed. */
export const canBeBought = (item: {
  isNotAvailable: boolean;
  size: { isOutOfStock: boolean };
}): boolean => !item.isNotAvailable && !item.size.isOutOfStock;

/** A list of the shop may hold gaps. */
export const withoutNulls = <Item>(
  items: readonly (Item | null | undefined)[] | null | undefined,
): Item[] => (items ?? []).filter((item) => item !== null && item !== undefined);

/**
 * A key for each row that it keeps while others are removed. A size that is listed twice has two.
 */
export const keyRows = <Item extends { size: { sku: string } }>(
  items: readonly Item[],
): { key: string; item: Item }[] => {
  const seen = new Map<string, number>();
  return items.map((item) => {
    const { sku } = item.size;
    const before = seen.get(sku) ?? 0;
    seen.set(sku, before + 1);
    return { key: `${sku}-${before}`, item };
  });
};
