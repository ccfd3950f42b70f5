import type { StockBySizeFragment } from '../../../data/commerce/generated';
import type { SizeDetail } from '../../../data/sizes/parseVariantSizes';

export type StockBySize = readonly Pick<StockBySizeFragment, 'sku' | 'stock'>[];

export type SizeInStock = { size: SizeDetail; stock: number };

/**
 * The sizes in display order, each with its stock from `stockBySize`. While `stockBySize` is missing, the
 * stock in `sizeDetails` is used.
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
