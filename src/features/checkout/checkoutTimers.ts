import { clock } from '../../platform/clock';

/** Milliseconds of one checkout. */
export type CheckoutTimes = {
  backgroundTime: number;
  addressTime: number;
  paymentTime: number;
  /** On the checkout itself: without its side screens and without the time in the background. */
  checkoutTime: number;
  couponTime: number;
  deliveryTime: number;
  /** Since the checkout was opened. */
  totalTime: number;
};

/** In the order in which events tell them. */
export const listCheckoutTimes = (times: CheckoutTimes) =>
  [
    times.backgroundTime,
    times.addressTime,
    times.checkoutTime,
    times.couponTime,
    times.deliveryTime,
    times.paymentTime,
    times.totalTime,
  ] as const;

/** Adds up the stays in one place. A stay whose end nobody told is forgotten with the next one. */
function createStopwatch() {
  let spent = 0;
  let startedAt: number | undefined;
  const running = () => (startedAt === undefined ? 0 : Math.max(0, clock.now() - startedAt));
  return {
    start(time: number) {
      startedAt = time;
    },
    end() {
      spent += running();
      startedAt = undefined;
    },
    reset() {
      spent = 0;
      startedAt = undefined;
    },
    isRunning: () => startedAt !== undefined,
    time: () => spent + running(),
  };
}

export function createCheckoutTimers() {
  const checkout = createStopwatch();
  const address = createStopwatch();
  const delivery = createStopwatch();
  const payment = createStopwatch();
  const coupon = createStopwatch();
  const background = createStopwatch();

  return {
    startCheckoutTime: () => checkout.start(clock.now()),
    setAddressTimeStarted: address.start,
    setAddressTimeEnded: address.end,
    setDeliveryTimeStarted: delivery.start,
    setDeliveryTimeEnded: delivery.end,
    setPaymentTimeStarted: payment.start,
    setPaymentTimeEnded: payment.end,
    setCouponTimeStarted: coupon.start,
    setCouponTimeEnded: coupon.end,
    setBackgroundTimeStarted: background.start,
    setBackgroundTimeEnded() {
      background.end();
      // The times were told and forgotten when the app was left.
      if (!checkout.isRunning()) checkout.start(clock.now());
    },
    getCheckoutTimesSpent(): CheckoutTimes {
      const elsewhere = {
        backgroundTime: background.time(),
        addressTime: address.time(),
        paymentTime: payment.time(),
        couponTime: coupon.time(),
        deliveryTime: delivery.time(),
      };
      const totalTime = checkout.time();
      const away = Object.values(elsewhere).reduce((sum, time) => sum + time, 0);
      return { ...elsewhere, checkoutTime: Math.max(0, totalTime - away), totalTime };
    },
    resetCheckoutTimes: () =>
      [checkout, address, delivery, payment, coupon].forEach((stopwatch) => stopwatch.reset()),
    resetBackgroundTimes: background.reset,
  };
}
