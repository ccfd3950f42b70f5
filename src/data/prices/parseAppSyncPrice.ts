import type { ItemPriceFragment } from '../commerce/generated';
import type { DisplayPrice } from './displayPrice';

/** The prices of home widgets come without their currency. */
export type CommercePrice = Omit<ItemPriceFragment, 'currency'> & { currency?: string | null };

type AppSyncPriceOptions = {
  price: CommercePrice;
  /** The product's `discountPercentage`. */
  discount?: number | null;
  displayCurrency?: boolean;
  displayDiscount?: boolean;
  isPrivateSale?: boolean;
  isSale?: boolean;
};

/** The commerce API sends prices as finished texts. This only selects the right ones. */
export function parseAppSyncPrice({
  price,
  discount,
  displayCurrency = false,
  displayDiscount = false,
  isPrivateSale = false,
  isSale = false,
}: AppSyncPriceOptions): DisplayPrice {
  const regularText = displayCurrency ? price.fullFormatRegular : price.formatRegular;
  const saleText = displayCurrency ? price.fullFormatSale : price.formatSale;
  return {
    currencyCode: price.currency ?? '',
    ...(isSale && price.sale
      ? {
          currentPrice: saleText,
          currentPriceValue: price.sale,
          regularPrice: regularText,
          regularPriceValue: price.regular,
        }
      : { currentPrice: regularText, currentPriceValue: price.regular }),
    ...(isSale && displayDiscount && discount
      ? { discountPercentage: Math.round(discount) }
      : undefined),
    isPrivateSale,
  };
}
