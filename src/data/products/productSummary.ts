import type { Gender } from '../../base/enums';
import type { DisplayPrice } from '../prices/displayPrice';

/** The one product record that tiles, lists and widgets read, whichever server it came from. */
export type ProductSummary = {
  /** 0 when a catalogue product's brand carries no id. */
  brandId?: number;
  /** In the interface language. */
  brandName?: string;
  gender?: Gender;
  id: number;
  /** Image references, the first one first. */
  images: readonly string[];
  isUnavailable: boolean;
  /** In the interface language. */
  name: string;
  nameEn: string;
  /** Without the currency code. */
  price: DisplayPrice;
  /** The maker's product code. */
  productCode: string;
  /** The same prices with the currency code behind them. */
  fullPrice: DisplayPrice;
};
