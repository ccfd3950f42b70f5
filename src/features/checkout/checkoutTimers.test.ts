import { switches } from '../../platform/switches.web';
import { clock } from '../../platform/clock';
import { createCheckoutTimers } from './checkoutTimers';

const wait = (time: number) => switches.set({ clockAhead: switches.current.clockAhead + time });

beforeEach(() => void jest.spyOn(Date, 'now').mockReturnValue(0));
afterEach(() => {
  switches.reset();
  jest.restoreAllMocks();
});

test('time on a side screen or in the background doesn’t count for the checkout screen', () => {
  const timers = createCheckoutTimers();
  timers.startCheckoutTime();
  wait(10);
  for (const time of [3, 4]) {
    timers.setAddressTimeStarted(clock.now());
    wait(time);
    timers.setAddressTimeEnded();
  }
  timers.setBackgroundTimeStarted(clock.now());
  wait(100);
  expect(timers.getCheckoutTimesSpent()).toEqual({
    ...{ addressTime: 7, backgroundTime: 100, checkoutTime: 10, totalTime: 117 },
    ...{ paymentTime: 0, couponTime: 0, deliveryTime: 0 },
  });

  // `resetCheckoutTimes` keeps only the time in the background. The other times start again when the app
  // returns.
  timers.resetCheckoutTimes();
  timers.setBackgroundTimeEnded();
  wait(5);
  expect(timers.getCheckoutTimesSpent()).toMatchObject({ totalTime: 5, backgroundTime: 100 });
  timers.resetBackgroundTimes();
  expect(timers.getCheckoutTimesSpent()).toMatchObject({ checkoutTime: 5, backgroundTime: 0 });
});

test('the checkout’s time continues after the customer has left the app for a moment', () => {
  const timers = createCheckoutTimers();
  // The customer has opened the address screen for a return. This time doesn't count for the checkout.
  timers.setAddressTimeStarted(clock.now());
  wait(1000);
  timers.startCheckoutTime();
  wait(10);
  // The app goes to the background while the checkout is loading: the times are kept.
  timers.setBackgroundTimeStarted(clock.now());
  wait(100);
  timers.setBackgroundTimeEnded();
  wait(20);
  expect(timers.getCheckoutTimesSpent()).toMatchObject({
    ...{ checkoutTime: 30, addressTime: 0, backgroundTime: 100, totalTime: 130 },
  });

  // The app goes to the background from a side screen, after loading: the times are reported and reset.
  timers.setAddressTimeStarted(clock.now());
  timers.setBackgroundTimeStarted(clock.now());
  timers.resetCheckoutTimes();
  wait(200);
  timers.setBackgroundTimeEnded();
  wait(3);
  timers.endSideScreen();
  wait(4);
  expect(timers.getCheckoutTimesSpent()).toMatchObject({
    ...{ checkoutTime: 4, addressTime: 3, backgroundTime: 300, totalTime: 7 },
  });
});
