import { defineEvent, type Numeric, type Text } from '../defineEvent';
import {
  areNumbers,
  areTexts,
  noPageChange,
  numberToString,
  orNull,
  type SuccessState,
} from '../parameterValues';

/** Milliseconds. */
type TimesSpent = {
  backgroundTime: number;
  addressTime: number;
  checkoutTime: number;
  couponTime: number;
  deliveryTime: number;
  paymentTime: number;
  totalTime: number;
};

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
      itemCount: Numeric;
      formattedTotal: Text;
      itemIds: Text;
      itemSubtotals: Text;
      currency: Text;
      paymentMethod: Text;
      savedPaymentAvailable: '1' | '0';
      browsingCountry: Text;
      shippingCountry: Text;
    }) =>
      areNumbers(order.itemCount) && areTexts(order.formattedTotal)
        ? {
            ...noPageChange,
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
      paymentMethod: Text;
      shippingCountry: Text;
      skuCount: Numeric;
      total: Numeric;
      currency: Text;
      errorMessage: Text;
    }) =>
      areNumbers(order.skuCount, order.total) &&
      areTexts(order.paymentMethod, order.shippingCountry, order.currency)
        ? {
            ...noPageChange,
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
      paymentMethod: Text;
      shippingCountry: Text;
      itemCount: Numeric;
      currency: Text;
      total: Numeric;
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
    (checkout: TimesSpent & { totalAttempts: Numeric }) =>
      areNumbers(checkout.checkoutTime)
        ? { ...timesSpent(checkout), total_attempts: checkout.totalAttempts }
        : undefined,
  ),
  CheckoutTimespentCancelled: defineEvent(
    'checkout_timespent_cancelled',
    (checkout: TimesSpent & { way: 'closed_app' | 'left_checkout'; totalAttempts: Numeric }) =>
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
    (answer: { success: SuccessState; message: Text; couponCode: Text }) =>
      areNumbers(answer.success) && areTexts(answer.message, answer.couponCode)
        ? { success: answer.success, message: answer.message, coupon_code: answer.couponCode }
        : undefined,
  ),
};
