/*
 * Turns actions on the product page into analytics events, all described by the same set of
 * product fields. Those fields come from the product's summary and, once it is there, from the
 * catalogue's fuller `info`. Presses on the add buttons and the outcomes of adding share one
 * function, but only the outcomes go on to the engagement platform as well.
 */
import type { ProductSummary } from '../../data/products/productSummary';
import type { SizeDetail } from '../../data/sizes/parseVariantSizes';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import type { SuccessState } from '../../telemetry/analytics/parameterValues';
import { useBraze } from '../../telemetry/engagement/braze';
import { BrazeEventName, BrazePropertyKeys as Key } from '../../telemetry/engagement/brazeNames';
import type { ProductInfo } from './productInfo';

type AddEvent =
  | typeof EventType.AddToCart
  | typeof EventType.AddToWishlist
  | typeof EventType.ProductDetailsPageAddtocartbuttonClicked
  | typeof EventType.ProductDetailsPageAddtowishlistbuttonClicked;

type AddOutcome = { success: SuccessState; errorMessage?: string };

/**
 * An event that is missing here goes to analytics only. The two button clicks are left out, so
 * that the engagement platform hears of an addition once, with its outcome.
 */
const engagementEvents: { readonly [Event in AddEvent]?: BrazeEventName } = {
  [EventType.AddToCart]: BrazeEventName.addToCart,
  [EventType.AddToWishlist]: BrazeEventName.addToWishlist,
};

/** The fields that describe a product in events. `info` is missing until the catalogue has responded. */
const getNames = (product: ProductSummary | undefined, info: ProductInfo | undefined) => {
  // Brand and name come from a single source: once `info` is there, the summary no longer fills
  // gaps in them. Gender and the sale flags exist only in the summary, the category only in
  // `info`.
  const source = info ?? product;
  return {
    gender: product?.gender,
    brandId: source?.brandId,
    brandName: source?.brandName ?? '',
    categoryId: info?.categoryId,
    productCode: info?.productCode ?? product?.productCode,
    name: source?.nameEn || source?.name || '',
    isSale: Boolean(product?.price.discountPercentage),
    isPrivateSale: product?.price.isPrivateSale ?? false,
  };
};

/** Reports what the customer does on the product page to analytics and the engagement platform. */
export const useProductAnalytics = (
  product: ProductSummary | undefined,
  info: ProductInfo | undefined,
) => {
  const { sendBrazeEvent } = useBraze();
  const names = getNames(product, info);
  const { gender, brandId, categoryId, name, isSale, isPrivateSale } = names;

  return {
    names,

    // The outcome is optional because a click on the button has none yet.
    logAddToBagOrWishlistEvent: (
      event: AddEvent,
      size?: SizeDetail,
      { success, errorMessage }: Partial<AddOutcome> = {},
    ) => {
      const engagementEvent = engagementEvents[event];
      const currency = product?.price.currencyCode ?? '';
      const value = product?.price.currentPriceValue ?? 0;
      // The item id depends on the event: an outcome carries the sku of the product's first size,
      // a click carries the product code. Both are empty until `info` is there.
      void logAppEvent(event, {
        ...names,
        itemId: engagementEvent ? (info?.sizeDetails[0]?.sku ?? '') : (info?.productCode ?? ''),
        sizeName: size?.name ?? '',
        currency,
        price: value,
        success,
        errorMessage,
      });
      if (!engagementEvent) return;
      // Here the size that was pressed is sent as the variant, and the item id is the product's
      // own id. Unlike in `names`, missing ids become empty strings.
      sendBrazeEvent({
        name: engagementEvent,
        properties: {
          [Key.Gender]: gender ?? '',
          [Key.ItemBrandId]: String(brandId ?? ''),
          [Key.ItemBrandName]: names.brandName,
          [Key.ItemCategoryId]: String(categoryId ?? ''),
          [Key.ItemCategoryName]: info?.categoryName ?? '',
          [Key.ItemId]: info?.id ?? '',
          [Key.ItemName]: name,
          [Key.ItemVariant]: size?.sku ?? '',
          [Key.ProductSize]: size?.name ?? '',
          [Key.Success]: Boolean(success),
          [Key.IsSale]: isSale,
          [Key.IsPrivateSale]: isPrivateSale,
          [Key.Currency]: currency,
          [Key.Value]: value,
          [Key.ErrorMessage]: errorMessage,
        },
      });
    },

    logBrand: () => void logAppEvent(EventType.ProductDetailsPageBrandNameClicked, names),

    logDetails: () => void logAppEvent(EventType.ProductDetailsPageDetailsViewed, names),

    logZoom: (gesture: 'tap' | 'double_tap' | 'pinch') =>
      void logAppEvent(EventType.ProductDetailsPageImageZoomed, { ...names, gesture }),

    // The category is unknown until the catalogue has responded. This event then sends 0, whereas
    // the other events leave it undefined.
    logAllImages: () =>
      void logAppEvent(EventType.ProductDetailsPageAllimagesViewed, {
        ...names,
        categoryId: categoryId ?? 0,
      }),
  };
};

export type ProductAnalytics = ReturnType<typeof useProductAnalytics>;
