/*
 * Describes a checkout from its start to its success or cancellation, with the errors and coupon
 * answers in between. Each builder first checks the values it can't do without and returns
 * undefined if one is missing. The two events about time share `timesSpent`; the cancelled one
 * adds the way in which the customer left.
 */
import { defineEvent, type MaybeNumber, type MaybeString } from '../defineEvent';
import {
  areNumbers,
  areTexts,
  noEntranceOrExit,
  numberToString,
  orNull,
  type SuccessState,
} from '../parameterValues';

/** In milliseconds. */
type TimesSpent = {
  backgroundTime: number;
  addressTime: number;
  checkoutTime: number;
  couponTime: number;
  deliveryTime: number;
  paymentTime: number;
  totalTime: number;
};

/**
 * Only renames the times; they are sent in milliseconds, without conversion. Both events that use
 * it check just `checkoutTime` beforehand, so the other times are passed on unchecked.
 */
const timesSpent = (times: TimesSpent) => ({
  time_app_in_background: times.backgroundTime,
  time_address: times.addressTime,
  time_checkout: times.checkoutTime,
  time_coupon: times.couponTime,
  time_delivery: times.deliveryTime,
  time_payment: times.paymentTime,
  time_total: times.totalTime,
});

export const checkoutEvents = {
  BeginCheckout: defineEvent(
    'begin_checkout',
    (order: {
      itemCount: MaybeNumber;
      /**
       * Sent as `value` in its formatted form, whereas the other checkout events send a number. If
       * it is empty, the event has no parameters.
       */
      formattedTotal: MaybeString;
      /**
       * Empty item ids, subtotals, currency and shipping country become null, but the payment
       * method and the browsing country are passed on as given.
       */
      itemIds: MaybeString;
      itemSubtotals: MaybeString;
      currency: MaybeString;
      paymentMethod: MaybeString;
      savedPaymentAvailable: '1' | '0';
      browsingCountry: MaybeString;
      shippingCountry: MaybeString;
    }) =>
      areNumbers(order.itemCount) && areTexts(order.formattedTotal)
        ? {
            ...noEntranceOrExit,
            quantity: numberToString(order.itemCount),
            products_in_cart: orNull(order.itemIds),
            value_items: orNull(order.itemSubtotals),
            currency: orNull(order.currency),
            value: order.formattedTotal,
            payment_method: order.paymentMethod,
            saved_payment_available: order.savedPaymentAvailable,
            location: order.browsingCountry,
            shipping_country: orNull(order.shippingCountry),
          }
        : undefined,
  ),
  CheckoutError: defineEvent(
    'checkout_error',
    (order: {
      /**
       * Required here, as are the country and the currency. `CheckoutContactClicked` is described
       * without them.
       */
      paymentMethod: MaybeString;
      shippingCountry: MaybeString;
      skuCount: MaybeNumber;
      total: MaybeNumber;
      currency: MaybeString;
      /**
       * Not among the checked values, so an error without a message is still described.
       */
      errorMessage: MaybeString;
    }) =>
      areNumbers(order.skuCount, order.total) &&
      areTexts(order.paymentMethod, order.shippingCountry, order.currency)
        ? {
            ...noEntranceOrExit,
            payment_method: order.paymentMethod,
            shipping_country: order.shippingCountry,
            quantity: order.skuCount,
            value: order.total,
            currency: order.currency,
            error_message: order.errorMessage,
          }
        : undefined,
  ),
  CheckoutContactClicked: defineEvent(
    'checkout_contact_clicked',
    (order: {
      paymentMethod: MaybeString;
      shippingCountry: MaybeString;
      itemCount: MaybeNumber;
      currency: MaybeString;
      /**
       * The only value that decides whether the event is described. `areTexts` accepts the number
       * 0, so a free order gives `value: 0`, and a payment method that is still empty is sent as
       * null.
       */
      total: MaybeNumber;
    }) =>
      areTexts(order.total)
        ? {
            payment_method: orNull(order.paymentMethod),
            shipping_country: order.shippingCountry,
            quantity: order.itemCount,
            currency: orNull(order.currency),
            value: order.total,
          }
        : undefined,
  ),
  CheckoutTimespentSuccess: defineEvent(
    'checkout_timespent_success',
    (checkout: TimesSpent & { totalAttempts: MaybeNumber }) =>
      areNumbers(checkout.checkoutTime)
        ? { ...timesSpent(checkout), total_attempts: checkout.totalAttempts }
        : undefined,
  ),
  CheckoutTimespentCancelled: defineEvent(
    'checkout_timespent_cancelled',
    (checkout: TimesSpent & { way: 'closed_app' | 'left_checkout'; totalAttempts: MaybeNumber }) =>
      areNumbers(checkout.checkoutTime)
        ? {
            ...timesSpent(checkout),
            cancel_method: checkout.way,
            total_attempts: checkout.totalAttempts,
          }
        : undefined,
  ),
  CouponApplied: defineEvent(
    'coupon_applied',
    (answer: { success: SuccessState; message: MaybeString; couponCode: MaybeString }) =>
      areNumbers(answer.success) && areTexts(answer.message, answer.couponCode)
        ? { success: answer.success, message: answer.message, coupon_code: answer.couponCode }
        : undefined,
  ),
};
