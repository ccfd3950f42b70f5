import { clock } from '../../platform/clock';

/** The times of one checkout, in milliseconds. */
type CheckoutTimes = {
  backgroundTime: number;
  addressTime: number;
  paymentTime: number;
  /** Time on the checkout screen itself, without its side screens and time in the background. */
  checkoutTime: number;
  couponTime: number;
  deliveryTime: number;
  /** Since the checkout was opened. */
  totalTime: number;
};

type SideScreen = 'addressTime' | 'deliveryTime' | 'paymentTime' | 'couponTime';

const NO_TIMES: CheckoutTimes = {
  backgroundTime: 0,
  addressTime: 0,
  paymentTime: 0,
  checkoutTime: 0,
  couponTime: 0,
  deliveryTime: 0,
  totalTime: 0,
};

/**
 * Measures the time in the background, on each side screen and on the checkout screen itself. Each moment
 * counts for only one of them.
 */
export function createCheckoutTimers() {
  let times = NO_TIMES;
  let countedUntil = 0;
  let isMeasured = false;
  let isAway = false;
  let sideScreen: SideScreen | undefined;

  /**
   * Adds the time since the last call to the current screen, or to the background. Call this before
   * `sideScreen` or `isAway` changes.
   */
  function count(until = clock.now()) {
    const passed = Math.max(0, until - countedUntil);
    countedUntil = until;
    const place = isAway ? 'backgroundTime' : (sideScreen ?? (isMeasured && 'checkoutTime'));
    if (place) times = { ...times, [place]: times[place] + passed };
    if (isMeasured) times = { ...times, totalTime: times.totalTime + passed };
  }

  const startOf = (screen: SideScreen) => (time: number) => {
    count(time);
    sideScreen = screen;
  };
  const endOf = (screen: SideScreen) => () => {
    count();
    if (sideScreen === screen) sideScreen = undefined;
  };

  return {
    startCheckoutTime() {
      // Start at zero: time may have been added before, for example on the address screen of a return.
      count();
      times = NO_TIMES;
      isMeasured = true;
      isAway = false;
      sideScreen = undefined;
    },
    setAddressTimeStarted: startOf('addressTime'),
    setAddressTimeEnded: endOf('addressTime'),
    setDeliveryTimeStarted: startOf('deliveryTime'),
    setDeliveryTimeEnded: endOf('deliveryTime'),
    setPaymentTimeStarted: startOf('paymentTime'),
    setPaymentTimeEnded: endOf('paymentTime'),
    setCouponTimeStarted: startOf('couponTime'),
    setCouponTimeEnded: endOf('couponTime'),
    /** Called each time the checkout screen is in front again. */
    endSideScreen() {
      count();
      sideScreen = undefined;
    },
    setBackgroundTimeStarted(time: number) {
      count(time);
      isAway = true;
    },
    setBackgroundTimeEnded() {
      if (!isAway) return;
      count();
      isAway = false;
      // Going to the background can stop the measurement (see `resetCheckoutTimes`), so start it again.
      isMeasured = true;
    },
    getCheckoutTimesSpent(): CheckoutTimes {
      count();
      return times;
    },
    resetCheckoutTimes() {
      count();
      times = { ...NO_TIMES, backgroundTime: times.backgroundTime };
      isMeasured = false;
    },
    resetBackgroundTimes() {
      count();
      times = { ...times, backgroundTime: 0 };
    },
  };
}
