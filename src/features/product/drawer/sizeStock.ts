import type { StockBySizeFragment } from '../../../data/commerce/generated';
import type { SizeDetail } from '../../../data/sizes/parseVariantSizes';

export type StockBySize = readonly Pick<StockBySizeFragment, 'sku' | 'stock'>[];

export type SizeInStock = { size: SizeDetail; stock: number };

/**
 * The sizes in the order in which they are offered, with what is left of each. The shop's own count
 * decides; until it is there, or when it can't be had, the one that came with the product.
 */
export const getSizesInStock = (
  sizeDetails: readonly SizeDetail[],
  stockBySize: StockBySize | undefined,
): SizeInStock[] =>
  [...sizeDetails]
    .sort((one, other) => (one.displayOrder ?? 0) - (other.displayOrder ?? 0))
    .map((size) => {
      const counted = stockBySize && (stockBySize.find(({ sku }) => sku === size.sku)?.stock ?? 0);
      return { size, stock: Math.max(0, counted ?? size.stock) };
    });
