import type { HomeWidgetWishListFragment } from '../../data/commerce/generated';
import type { CommerceProduct } from '../../data/products/parseProductDescription';

type WishedProduct = NonNullable<HomeWidgetWishListFragment['collection']>[number];

/** A product of a home widget or of the wishlist. Only products of the wishlist have a size. */
export type HomeProduct = CommerceProduct & {
  size?: Pick<
    WishedProduct['size'],
    'sku' | 'stock' | 'isLowStock' | 'isOutOfStock' | 'displaySizeName'
  > | null;
};
