import type { ProductWithSizeFragment } from '../../data/commerce/generated';

/** A piece of the bag or the wishlist: one size of one product. */
export type LineItem = ProductWithSizeFragment;

/** The sale price, or the regular price if there is none. */
export const priceOf = ({ price }: Pick<LineItem, 'price'>): number =>
  price.sale || price.regular || 0;

type Titled = { brand?: { name?: string } | null; name: string };

/** The name of a piece in a toast. */
export const titleOf = ({ brand, name }: Titled): string => `${brand?.name ?? ''} - ${name}`;

/** False for a piece that is sold out or no longer sold: it can only be removed. */
export const canBeBought = (item: {
  isNotAvailable: boolean;
  size: { isOutOfStock: boolean };
}): boolean => !item.isNotAvailable && !item.size.isOutOfStock;

/** GraphQL lists may hold nulls. */
export const withoutNulls = <Item>(
  items: readonly (Item | null | undefined)[] | null | undefined,
): Item[] => (items ?? []).filter((item) => item !== null && item !== undefined);

/**
 * Gives each row a key that stays the same while other rows are removed. If a size is listed twice, its rows
 * get different keys.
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
