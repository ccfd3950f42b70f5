import { timings } from '../../../ui/timings';

/** Neither a sheet that stays open nor a slow answer about the addresses holds anybody up. */
export const orInTime = (closed: Promise<void>) =>
  new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, timings.time3000);
    void closed.then(() => {
      clearTimeout(timer);
      resolve();
    });
  });
