import { getNumberFromString } from '../../base/numbers';
import type {
  DraftOrderResponseFragment,
  GetReturnQuery,
  OrderDetailsItemFragment,
  ProductWithSizeFragment,
} from '../commerce/generated';

// The items of orders, returns and draft orders have different types. These functions convert them to line
// items of a cart, so that the bag's product tile can show them all.

type Entry<List> = List extends readonly (infer Item)[] ? Item : never;
type ReturnDetails = Entry<NonNullable<GetReturnQuery['getReturn']>['details']>;
type ReturnDetailsItem = Entry<NonNullable<ReturnDetails['items']>>;
type SubOrder = Entry<NonNullable<DraftOrderResponseFragment['subOrders']>>;
export type DraftOrderItem = Entry<SubOrder['items']>;

/** Where a draft-order item's price comes from. */
enum TDraftOrderPriceSource {
  MARKDOWN = 'markdown',
  PRIVATE_SALE = 'private_sale',
  COUPON = 'coupon',
  FULL_PRICE = 'full_price',
}

/** The common part of ordered and returned items. Their stock is never shown. */
const parseSoldItem = (item: OrderDetailsItemFragment | ReturnDetailsItem) => ({
  id: item.id,
  code: '',
  name: item.name ?? '',
  category: { id: 0, name: '' },
  images: [item.imageUrl ?? ''],
  brand: { id: item.brandId ?? 0, name: item.brand, seoKeyword: null },
  isPrivateSale: false,
  isNotAvailable: false,
  size: {
    sku: item.sku ?? '',
    displaySizeName: item.size ?? '',
    stock: 0,
    isLowStock: false,
    isOutOfStock: false,
  },
});

export function parseOrderDetailsItemAsProductWithSize(
  item: OrderDetailsItemFragment,
  currency?: string | null,
): ProductWithSizeFragment {
  // Prices are rounded to the cent, so a discount of 10 % may arrive as 9.98 or 9.9999999.
  const discountPercentage = Math.floor((item.discountRate ?? 0) + 0.05);
  const displayPrice = item.displayPrice ?? '';
  const fullPrice = item.fullPrice ?? '';
  const formattedPrice = item.formattedPrice ?? '';
  return {
    ...parseSoldItem(item),
    gender: item.gender ?? 'women',
    price: {
      sale: getNumberFromString(displayPrice),
      regular: getNumberFromString(fullPrice),
      formatSale: displayPrice,
      fullFormatSale: formattedPrice,
      formatRegular: fullPrice,
      fullFormatRegular: displayPrice
        ? formattedPrice.replace(displayPrice, () => fullPrice)
        : formattedPrice,
      currency: currency ?? '',
    },
    discountPercentage,
    discountPercentageInteger: discountPercentage,
    isSale: discountPercentage > 0,
    isFinalSale: item.isFinalSale,
  };
}

export function parseReturnDetailsItemAsProductWithSize(
  item: ReturnDetailsItem,
  currency?: string | null,
): ProductWithSizeFragment {
  const discountedPrice = item.formattedDiscountedPrice ?? '';
  const fullPrice = item.formattedFullPrice ?? '';
  return {
    ...parseSoldItem(item),
    gender: '',
    price: {
      sale: getNumberFromString(discountedPrice),
      regular: getNumberFromString(fullPrice),
      formatSale: discountedPrice,
      fullFormatSale: discountedPrice,
      formatRegular: fullPrice,
      fullFormatRegular: fullPrice,
      currency: currency ?? '',
    },
    discountPercentage: 0,
    discountPercentageInteger: 0,
    isSale: false,
    isFinalSale: false,
  };
}

export function parseDraftOrderItemAsProductWithSize(
  item: DraftOrderItem,
): ProductWithSizeFragment {
  const { prices } = item;
  return {
    id: item.id,
    code: item.code,
    name: item.name,
    category: { id: 0, name: item.categoryName },
    images: [item.imageUrl],
    // Required by the type. Draft orders have no department, and no component needs it here.
    gender: 'men',
    brand: { id: Number(item.brandId), name: item.brandName, seoKeyword: null },
    price: {
      sale: prices.subTotal,
      regular: prices.fullPrice,
      formatSale: prices.subTotalFormatted,
      fullFormatSale: prices.subTotalFormatted,
      formatRegular: prices.fullPriceFormatted,
      fullFormatRegular: prices.fullPriceFormatted,
      currency: null,
    },
    discountPercentage: prices.discountPercentage,
    discountPercentageInteger: prices.discountPercentage,
    isSale:
      prices.priceSource === TDraftOrderPriceSource.MARKDOWN ||
      (prices.priceSource === TDraftOrderPriceSource.COUPON && prices.discount > 0),
    isPrivateSale: prices.priceSource === TDraftOrderPriceSource.PRIVATE_SALE,
    isFinalSale: item.isFinalSale,
    isNotAvailable: false,
    size: {
      sku: item.sku,
      displaySizeName: item.sizeName,
      stock: item.lowStockLevel ?? 0,
      isLowStock: item.isLowInStock,
      isOutOfStock: false,
    },
  };
}
