import { switches } from '../../platform/switches.web';
import { clock } from '../../platform/clock';
import { createCheckoutTimers } from './checkoutTimers';

afterEach(() => {
  switches.reset();
  jest.restoreAllMocks();
});

test('each stay counts once, and the checkout itself gets the rest', () => {
  jest.spyOn(Date, 'now').mockReturnValue(0);
  const wait = (time: number) => switches.set({ clockAhead: switches.current.clockAhead + time });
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

  // An app that comes back begins a new measure, and still knows how long it was away.
  timers.resetCheckoutTimes();
  timers.setBackgroundTimeEnded();
  wait(5);
  expect(timers.getCheckoutTimesSpent()).toMatchObject({ totalTime: 5, backgroundTime: 100 });
  timers.resetBackgroundTimes();
  expect(timers.getCheckoutTimesSpent()).toMatchObject({ checkoutTime: 5, backgroundTime: 0 });
});
