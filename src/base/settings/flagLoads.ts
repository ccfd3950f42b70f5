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
      // Delayed, because queries switch to a new Apollo client only after the render that has built the
      // client.
      setTimeout(resolve);
    });
  });
  underWay = Promise.all([underWay, end]);
};

/** Resolves when no flags are being loaded. */
export const waitForFlags = (): Promise<unknown> => underWay;
