/** How long requests wait for flags. In steps, so that a slow render can't use up the whole wait. */
const TIMEOUT = { steps: 5, milliseconds: 200 };

let underWay: Promise<unknown> = Promise.resolve();

/** Makes requests wait until `load` resolves, but not longer than `TIMEOUT`. */
export const delayRequestsUntil = (load: Promise<void>): void => {
  const end = new Promise<void>((resolve) => {
    let steps = TIMEOUT.steps;
    const timer = setInterval(() => {
      steps -= 1;
      if (steps === 0) endWait();
    }, TIMEOUT.milliseconds);
    const endWait = () => {
      clearInterval(timer);
      resolve();
    };
    void load.then(() => {
      clearInterval(timer);
      // Delayed, so that queries can switch to the new Apollo client first.
      setTimeout(resolve);
    });
  });
  underWay = Promise.all([underWay, end]);
};

/** Resolves when no flags are being loaded. */
export const waitForFlags = (): Promise<unknown> => underWay;
