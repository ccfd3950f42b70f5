import type { Gender } from '../../base/enums';
import type { DisplayPrice } from '../prices/displayPrice';

/** A product for tiles, lists and widgets, in the same form from both servers. */
export type ProductSummary = {
  /** 0 if the catalogue sends no id for the brand. */
  brandId?: number;
  /** In the interface language. */
  brandName?: string;
  gender?: Gender;
  id: number;
  /** References to the pictures, the main one first. */
  images: readonly string[];
  isUnavailable: boolean;
  /** In the interface language. */
  name: string;
  nameEn: string;
  /** Without the currency code. */
  price: DisplayPrice;
  /** The maker's product code. */
  productCode: string;
  /** `price` with the currency code. */
  fullPrice: DisplayPrice;
};
