/*
 * Describes the events from the draft order to the confirmation of a purchase. The draft, update,
 * confirm and place-order events go through two shared mappings without checks, so incomplete
 * requests are reported too. Purchase and OrderConfirmation test their key figures first and
 * return undefined if one fails.
 */
import { defineEvent, type Id, type MaybeNumber, type MaybeString } from '../defineEvent';
import {
  areNumbers,
  areTexts,
  noEntranceOrExit,
  numberToString,
  orNull,
  requiredText,
  type SuccessState,
} from '../parameterValues';

/**
 * The optional fields may be left out entirely; they then become undefined parameters and don't
 * block the event.
 */
type DraftOrderRequest = {
  language: 'en';
  shippingCountry: MaybeString;
  currency?: MaybeString;
  productsInCart?: MaybeNumber;
  valueItems?: MaybeNumber;
  errorMessage?: MaybeString;
};

/**
 * Holds what confirming and placing an order have in common. The language and the button are added
 * by the event that needs them.
 */
type OrderRequest = {
  paymentMethod: MaybeString;
  shippingCountry: MaybeString;
  currency: MaybeString;
  productsInCart: MaybeNumber;
  valueItems: MaybeNumber;
};

/**
 * Used for both creating and updating a draft, so a change here affects two events.
 */
const draftOrderRequested = (request: DraftOrderRequest) => ({
  language: request.language,
  shipping_country: request.shippingCountry,
  currency: request.currency,
  products_in_cart: request.productsInCart,
  value_items: request.valueItems,
  error_message: request.errorMessage,
});

/**
 * The error message is separate from OrderRequest because the confirm event's type doesn't offer
 * one; its error_message is then undefined.
 */
const orderRequested = (request: OrderRequest & { errorMessage?: MaybeString }) => ({
  payment_method: request.paymentMethod,
  shipping_country: request.shippingCountry,
  currency: request.currency,
  products_in_cart: request.productsInCart,
  value_items: request.valueItems,
  error_message: request.errorMessage,
});

export const orderPlacementEvents = {
  CheckoutDraftOrderCalled: defineEvent('draft_order_called', draftOrderRequested),
  CheckoutUpdateOrderCalled: defineEvent('update_draft_order_called', draftOrderRequested),
  CheckoutConfirmOrderCalled: defineEvent(
    'confirm_order_called',
    (request: OrderRequest & { language: 'en' }) => ({
      ...orderRequested(request),
      language: request.language,
    }),
  ),
  CheckoutPlaceOrderClicked: defineEvent(
    'checkout_place_order_clicked',
    (request: OrderRequest & { button: MaybeString; errorMessage?: MaybeString }) => ({
      ...orderRequested(request),
      button: request.button,
    }),
  ),
  Purchase: defineEvent(
    'purchase',
    (order: {
      orderId: Id;
      /**
       * Must pass areNumbers like the count, the subtotal and the shipping total, and is then sent
       * through numberToString.
       */
      success: SuccessState;
      itemCount: MaybeNumber;
      /**
       * Stays a number in value, whereas the count, shipping and taxes go through numberToString.
       */
      subtotal: MaybeNumber;
      itemPrices: MaybeString;
      currency: MaybeString;
      paymentMethod: MaybeString;
      shippingTotal: MaybeNumber;
      /**
       * Not part of the checks above the mapping, but requiredText handles it before the
       * upper-casing: 'ca' is reported as location 'CA'.
       */
      shippingCountry: MaybeString;
      taxes: MaybeNumber;
      skus: MaybeString;
      /**
       * Required, and reported under two names, item_brand and item_brands.
       */
      brandIds: MaybeString;
      itemCategory: MaybeString;
      couponCode: MaybeString;
      affiliateReferral: MaybeString;
    }) =>
      areNumbers(order.success, order.itemCount, order.subtotal, order.shippingTotal) &&
      areTexts(order.itemPrices, order.brandIds)
        ? {
            ...noEntranceOrExit,
            transaction_id: orNull(order.orderId),
            success: numberToString(order.success),
            quantity: numberToString(order.itemCount),
            value: order.subtotal,
            item_value: order.itemPrices,
            currency: orNull(order.currency),
            payment_method: order.paymentMethod,
            shipping: numberToString(order.shippingTotal),
            location: requiredText(order.shippingCountry).toUpperCase(),
            tax: numberToString(order.taxes),
            item_brand: order.brandIds,
            item_id: order.skus,
            item_brands: order.brandIds,
            item_category: orNull(order.itemCategory),
            coupon_code: order.couponCode,
            affiliation: order.affiliateReferral,
          }
        : undefined,
  ),
  OrderConfirmation: defineEvent(
    'order_confirmation',
    (order: {
      paymentMethod: MaybeString;
      shippingCountry: MaybeString;
      itemCount: MaybeNumber;
      /**
       * A text, unlike the numeric subtotal of Purchase. Only the payment method and the item
       * count are required here, and the count is sent as a plain number.
       */
      orderValue: MaybeString;
    }) =>
      areTexts(order.paymentMethod) && areNumbers(order.itemCount)
        ? {
            payment_method: order.paymentMethod,
            shipping_country: order.shippingCountry,
            quantity: order.itemCount,
            order_value: order.orderValue,
          }
        : undefined,
  ),
};
