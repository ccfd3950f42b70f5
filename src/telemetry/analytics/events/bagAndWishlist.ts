/*
 * Builds the parameters of bag and wishlist events from details that may be incomplete. Builders
 * with required values check them through `areTexts` and `areNumbers` and return undefined if one
 * is missing; the others copy what they get. `bagLine`, `movedToWishlist` and `leftWishlist` each
 * serve several events, so a change to one of them affects all events that use it.
 */
import {
  bareEvent,
  defineEvent,
  type Id,
  type Maybe,
  type MaybeNumber,
  type ParameterValue,
  type MaybeString,
} from '../defineEvent';
import {
  areNumbers,
  areTexts,
  noEntranceOrExit,
  requiredText,
  type SuccessState,
} from '../parameterValues';
import type { Product } from './product';

/**
 * The members already have the names under which they are sent. `bagLine` copies them one by one,
 * so an additional member that an object has at run time, such as an `id`, is left out. Its return
 * type makes the compiler demand a line there for each member added here.
 */
type BagLine = {
  is_sale: Maybe<boolean | 1 | 0>;
  is_private_sale: Maybe<boolean | 1 | 0>;
  item_brand: Id;
  item_category: Id;
  currency: MaybeString;
  value: MaybeNumber;
};

/**
 * Unlike a `BagLine`, this is spread into the parameters as a whole, so additional members that an
 * object has at run time are sent as well.
 */
type EmptyBagSuggestion = {
  is_sale: Maybe<1 | 0>;
  is_private_sale: Maybe<1 | 0>;
  listed_widgets: MaybeString;
  order_of_widget: MaybeNumber;
  widget_name: MaybeString;
  links_to: MaybeString;
  current_sku: MaybeString;
  clicked_sku: MaybeString;
  order_of_product: MaybeNumber;
};

/**
 * Sends `is_sale` and `is_private_sale` even if they are undefined: they must override the values that
 * `logAppEvent` adds.
 */
const bagLine = (line: BagLine): Record<keyof BagLine, ParameterValue> => ({
  is_sale: line.is_sale,
  is_private_sale: line.is_private_sale,
  item_brand: line.item_brand,
  item_category: line.item_category,
  currency: line.currency,
  value: line.value,
});

/**
 * One piece or several. If there are several, each member contains the values of all pieces, joined with ",".
 */
type Piece = {
  gender: MaybeString;
  brandId: Id;
  categoryId: Id;
  sku: Id;
  name: MaybeString;
  sizeName: MaybeString;
};

/**
 * Gender, brand, sku and name are required. A price, currency or size may be missing and the item
 * is still described. Brand and category go through `requiredText`, which makes '7' of 7, whereas
 * the sku is sent as given.
 */
const movedToWishlist = (
  item: Piece & { success: SuccessState; price: MaybeNumber; currency: MaybeString },
) =>
  areTexts(item.gender, item.brandId, item.sku, item.name)
    ? {
        ...noEntranceOrExit,
        gender: item.gender,
        item_brand: requiredText(item.brandId),
        item_category: requiredText(item.categoryId),
        item_id: item.sku,
        item_name: item.name,
        success: item.success,
        value: item.price,
        currency: item.currency,
        ProductSize: item.sizeName,
      }
    : undefined;

/**
 * Stricter than `movedToWishlist`: the value and the success state must be numbers too. NaN, which
 * `amountFromText` returns for a text without an amount, leads to undefined, while 0 is accepted.
 * Brand and category are sent as given, without a conversion to text.
 */
const leftWishlist = (
  items: Piece & { currency: MaybeString; value: MaybeNumber; success: SuccessState },
) =>
  areTexts(items.gender, items.brandId, items.sku, items.name) &&
  areNumbers(items.value, items.success)
    ? {
        ...noEntranceOrExit,
        gender: items.gender,
        item_brand: items.brandId,
        item_category: items.categoryId,
        item_id: items.sku,
        item_name: items.name,
        ProductSize: items.sizeName,
        currency: items.currency,
        value: items.value,
        success: items.success,
      }
    : undefined;

/**
 * The first argument of `defineEvent` is the name that is sent and must be unique among all
 * events, not just in this group. The conditions differ between similar events:
 * `CartCheckoutClicked` needs a currency, `ShoppingCartViewed` does not.
 */
export const bagAndWishlistEvents = {
  ShoppingCartViewed: defineEvent(
    'shopping_cart_viewed',
    (bag: {
      /**
       * 0 is a valid count: an empty bag is described with the quantity '0' and a value of 0.
       */
      count: MaybeNumber;
      total: MaybeNumber;
      lineIds: MaybeString;
      prices: MaybeString;
      currency: MaybeString;
    }) =>
      areNumbers(bag.count, bag.total)
        ? {
            ...noEntranceOrExit,
            quantity: requiredText(bag.count),
            cart_value: bag.total,
            products_in_cart: bag.lineIds,
            value_items: bag.prices,
            currency: bag.currency,
          }
        : undefined,
  ),
  CartToProductDetailsPageClicked: defineEvent('cart_to_pdp_clicked', (productCode: Id) =>
    areTexts(productCode) ? { item_id: productCode } : undefined,
  ),
  CartCheckoutClicked: defineEvent(
    'cart_checkout_clicked',
    (bag: { count: MaybeNumber; total: MaybeNumber; currency: MaybeString }) =>
      areNumbers(bag.count, bag.total) && areTexts(bag.currency)
        ? {
            quantity: requiredText(bag.count),
            value: requiredText(bag.total),
            currency: bag.currency,
          }
        : undefined,
  ),
  RemoveFromCart: defineEvent(
    'remove_from_cart',
    (item: {
      name: MaybeString;
      /**
       * The only required member. Without it nothing is described, while a missing name, price or
       * size doesn't matter.
       */
      sku: Id;
      brandId: Id;
      categoryId: Id;
      currency: MaybeString;
      price: MaybeNumber;
      sizeName: MaybeString;
      success: SuccessState;
      /**
       * If missing or empty, it is sent as '', so `error_message` is a text in either case.
       */
      errorMessage?: MaybeString;
    }) =>
      areTexts(item.sku)
        ? {
            item_name: item.name,
            item_id: item.sku,
            item_brand: requiredText(item.brandId),
            item_category: requiredText(item.categoryId),
            currency: item.currency,
            value: item.price,
            ProductSize: item.sizeName,
            success: item.success,
            error_message: item.errorMessage || '',
          }
        : undefined,
  ),
  RemoveFromCartSwiped: defineEvent('remove_from_cart_swiped', bagLine),
  CartMoveToWishlistClicked: defineEvent('cart_move_to_wishlist_clicked', bagLine),
  CartMoveToWishlistSwiped: defineEvent('cart_move_to_wishlist_swiped', bagLine),
  CartRowSwiped: bareEvent('cart_row_swiped'),
  MovedToWishlist: defineEvent('moved_to_wishlist', movedToWishlist),
  ItemAlreadyExistsInWishlist: defineEvent('item_already_exists_wishlist', movedToWishlist),
  MovedToBag: defineEvent('moved_to_bag', leftWishlist),
  RemovedFromWishlist: defineEvent('removed_from_wishlist', leftWishlist),
  WishlistViewed: defineEvent(
    'wishlist_viewed',
    (wishlist: { count: MaybeNumber; lineIds: MaybeString }) => ({
      quantity: wishlist.count,
      item_id: wishlist.lineIds,
    }),
  ),
  WishlistToProductDetailsPageClicked: defineEvent('wishlist_to_pdp_clicked', (product: Product) =>
    areTexts(product.gender, product.brandId, product.productCode, product.name)
      ? {
          ...noEntranceOrExit,
          gender: product.gender,
          item_brands: product.brandId,
          item_category: product.categoryId,
          item_id: product.productCode,
          item_name: product.name,
        }
      : undefined,
  ),
  CartSanitized: defineEvent(
    'cart_sanitized',
    (dropped: { shipping_country: MaybeString; products_sanitized: number }) => ({
      shipping_country: dropped.shipping_country,
      products_sanitized: dropped.products_sanitized,
    }),
  ),
  CartWidgetSuggestionClicked: defineEvent(
    'cart_widget_suggestion_clicked',
    (suggestion: EmptyBagSuggestion) => ({ ...suggestion }),
  ),
};
