/*
 * Describes the events of the product page, of adding to cart or wishlist, and of the in-app
 * notices that follow up on those lists. Two shared functions, productAdded and brandClicked,
 * check the product and map it; other events have their own mapping because their required fields
 * or parameter names differ. Where a product has sale flags, they are sent with the event, and
 * logAppEvent then looks up its own only if is_sale is undefined or null. A failed check yields
 * undefined instead of a partial record.
 */
import {
  bareEvent,
  defineEvent,
  type Id,
  type Maybe,
  type MaybeNumber,
  type MaybeString,
} from '../defineEvent';
import {
  areNumbers,
  areTexts,
  noEntranceOrExit,
  oneOrZero,
  orNull,
  requiredText,
  type SuccessState,
} from '../parameterValues';

/**
 * The ids may be absent in the type, so each function decides which of them it requires. The brand
 * is reported as item_brand, brand or brands depending on the event; keep those names apart when
 * merging code.
 */
export type Product = {
  gender: MaybeString;
  brandId: Id;
  categoryId: Id;
  productCode: Id;
  name: MaybeString;
};

/**
 * An absent sale flag doesn't block an event, because the flags are converted with oneOrZero and
 * not checked.
 */
type PricedProduct = Product & { isSale: Maybe<boolean>; isPrivateSale: Maybe<boolean> };

/**
 * Replaces productCode by itemId, so an added item is identified by the itemId alone.
 */
type Addition = Omit<PricedProduct, 'productCode'> & {
  itemId: Id;
  sizeName: MaybeString;
  currency: MaybeString;
  price: MaybeNumber;
  /**
   * When undefined, the success key is left out altogether. A value of 0 is kept, since the test
   * is against undefined and not for truth.
   */
  success?: SuccessState;
  errorMessage?: MaybeString;
};

/**
 * The price and category must be numbers, while the brand id only has to pass areTexts. An empty
 * sizeName doesn't block the event; it just leaves ProductSize out. So size '' with price 120
 * gives value 120 and no size, and error_message stays undefined unless one was passed.
 */
const productAdded = ({
  gender,
  brandId,
  categoryId,
  itemId,
  name,
  sizeName,
  isSale,
  isPrivateSale,
  currency,
  price,
  success,
  errorMessage,
}: Addition) =>
  areNumbers(categoryId, price) && areTexts(gender, brandId, itemId, name, currency)
    ? {
        ...noEntranceOrExit,
        gender,
        item_brand: brandId,
        item_category: requiredText(categoryId),
        item_id: itemId,
        item_name: name,
        ...(sizeName ? { ProductSize: sizeName } : {}),
        ...(success === undefined ? {} : { success }),
        is_sale: oneOrZero(isSale),
        is_private_sale: oneOrZero(isPrivateSale),
        currency,
        value: price,
        error_message: errorMessage,
      }
    : undefined;

/**
 * Stricter on the brand than productAdded: the id has to pass areNumbers here. The product code
 * isn't checked. ProductDetailsPageImageZoomed spreads the result, and as spreading undefined adds
 * nothing, it is left with just the gesture if the product is refused.
 */
const brandClicked = (product: PricedProduct) =>
  areNumbers(product.brandId, product.categoryId) && areTexts(product.gender, product.name)
    ? {
        ...noEntranceOrExit,
        gender: product.gender,
        brands: product.brandId,
        item_category: requiredText(product.categoryId),
        item_id: product.productCode,
        item_name: product.name,
        is_sale: oneOrZero(product.isSale),
        is_private_sale: oneOrZero(product.isPrivateSale),
      }
    : undefined;

/**
 * The four events for adding to cart or wishlist all use productAdded, so a changed check there
 * affects all of them.
 */
export const productEvents = {
  ProductDetailsPageViewed: bareEvent('pdp_viewed'),
  AddToWishlist: defineEvent('add_to_wishlist', productAdded),
  AddToCart: defineEvent('add_to_cart', productAdded),
  ProductDetailsPageAddtocartbuttonClicked: defineEvent(
    'pdp_addtocartbutton_clicked',
    productAdded,
  ),
  ProductDetailsPageAddtowishlistbuttonClicked: defineEvent(
    'pdp_addtowishlistbutton_clicked',
    productAdded,
  ),
  ProductDetailsPageDetailsViewed: defineEvent('pdp_details_viewed', (product: PricedProduct) =>
    areNumbers(product.categoryId) && areTexts(product.gender, product.brandId, product.name)
      ? {
          ...noEntranceOrExit,
          gender: product.gender,
          brand: product.brandId,
          item_category: product.categoryId,
          item_id: product.productCode,
          item_name: product.name,
          is_sale: oneOrZero(product.isSale),
          is_private_sale: oneOrZero(product.isPrivateSale),
        }
      : undefined,
  ),
  ProductDetailsPageBrandNameClicked: defineEvent('pdp_brand_name_clicked', brandClicked),
  ProductDetailsPageImageZoomed: defineEvent(
    'pdp_image_zoomed',
    ({ gesture, ...product }: PricedProduct & { gesture: 'tap' | 'double_tap' | 'pinch' }) => ({
      ...brandClicked(product),
      gesture,
    }),
  ),
  ProductDetailsPageAllimagesViewed: defineEvent('pdp_allimages_viewed', (product: Product) =>
    areNumbers(product.brandId, product.categoryId) &&
    areTexts(product.gender, product.productCode, product.name)
      ? {
          ...noEntranceOrExit,
          gender: product.gender,
          brands: product.brandId,
          item_category: requiredText(product.categoryId),
          item_id: product.productCode,
          item_name: product.name,
        }
      : undefined,
  ),
  ProductDetailsPageSizeguidepageClicked: bareEvent('pdp_sizeguidepage_clicked'),
  ProductDetailsPageSizeguidemodalAtcClicked: bareEvent('pdp_sizeguidemodal_atc_clicked'),
  ProductDetailsPageSizeguidemodalAtwClicked: bareEvent('pdp_sizeguidemodal_atw_clicked'),
  ProductDetailsPageShared: bareEvent('pdp_shared'),
  ProductDetailsPageWidgetSuggestionClicked: defineEvent(
    'pdp_widget_suggestion_clicked',
    (press: {
      /**
       * Reported as widget_name, although it is an id.
       */
      widgetId: Id;
      currentSku: Id;
      widgetPosition: MaybeNumber;
      linksTo: 'plp' | 'pdp';
      /**
       * Passed on unchecked, so an absent list doesn't stop the event.
       */
      listedWidgets: MaybeString;
      clickedSku: Id;
      /**
       * Optional because a press need not concern a single product; it goes through orNull and
       * isn't required, unlike the widget's position.
       */
      productPosition?: MaybeNumber;
    }) =>
      areNumbers(press.widgetPosition) &&
      areTexts(press.widgetId, press.currentSku, press.linksTo, press.clickedSku)
        ? {
            ...noEntranceOrExit,
            widget_name: press.widgetId,
            current_sku: press.currentSku,
            order_of_widget: press.widgetPosition,
            links_to: press.linksTo,
            clicked_sku: press.clickedSku,
            order_of_product: orNull(press.productPosition),
            listed_widgets: press.listedWidgets,
          }
        : undefined,
  ),
  InAppNotifWishlistClicked: defineEvent(
    'in_app_notif_wishlist_clicked',
    (fromScreen: MaybeString) => (areTexts(fromScreen) ? { from_screen: fromScreen } : undefined),
  ),
  InAppNotifCheckoutClicked: defineEvent(
    'in_app_notif_checkout_clicked',
    (press: { fromScreen: MaybeString; destination: MaybeString }) =>
      areTexts(press.fromScreen)
        ? { from_screen: press.fromScreen, destination: press.destination }
        : undefined,
  ),
};
