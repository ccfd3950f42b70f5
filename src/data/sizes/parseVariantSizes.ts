import type { ProductVariantFragment } from '../catalogue/generated';
import { INDEXES_OF_LETTER_SIZES } from './letterSizes';

/** One size option of a product. */
export type SizeDetail = {
  id: number;
  /** The size's name in the country where the customer shops. */
  name?: string;
  nameSystemCode: string;
  /** The maker's name for the size. */
  number: string;
  numberSystemCode: string;
  /** The index in the product's list of variants. */
  sequence: number;
  sku: string;
  stock: number;
  conversion: string;
  displayOrder?: number;
};

function toSizeDetail(variant: ProductVariantFragment, sequence: number): SizeDetail {
  const shown = variant.alternateSize?.referenceSize ?? variant.alternateSize;
  return {
    id: variant.buyerSize?.id ?? 0,
    name: shown?.name ?? undefined,
    nameSystemCode: shown?.sizeSystem?.code ?? '',
    number: variant.buyerSize?.name ?? '',
    numberSystemCode: variant.buyerSize?.sizeSystem?.code ?? '',
    sequence,
    sku: variant.sku,
    stock: variant.stock,
    conversion: variant.size?.conversion ?? '',
    displayOrder: variant.size?.displayOrder ?? undefined,
  };
}

function sizeValue(number: string): number {
  const text = number.trim();
  if (text === '') return 0;
  return /^[+-]?(\d+\.?\d*|\.\d+)$/.test(text) ? Number(text) : Infinity;
}

/** Letter sizes come first, in the order of their table. Then come numbers, and then all other names. */
export function parseVariantSizes(
  variants: readonly ProductVariantFragment[] | null | undefined,
): SizeDetail[] | null {
  if (!variants?.length) return null;
  const rank = ({ number }: SizeDetail): [number, number] => {
    const letterIndex = INDEXES_OF_LETTER_SIZES.get(number);
    return letterIndex === undefined ? [1, sizeValue(number)] : [0, letterIndex];
  };
  return variants.map(toSizeDetail).sort((a, b) => {
    const [[groupA, valueA], [groupB, valueB]] = [rank(a), rank(b)];
    if (groupA !== groupB) return groupA - groupB;
    return valueA === valueB ? 0 : valueA - valueB;
  });
}
