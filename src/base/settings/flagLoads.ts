/** How long requests wait for flags. In steps, so that a slow render can't use up the whole wait. */
const TIMEOUT = { steps: 5, milliseconds: 200 };

let underWay: Promise<unknown> = Promise.resolve();

/** `load` ends when the components have rendered the new flags. */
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
      // Queries switch to a new Apollo client only after the render that has built it.
      setTimeout(resolve);
    });
  });
  underWay = Promise.all([underWay, end]);
};

/** Resolves when no flags are being loaded. */
export const waitForFlags = (): Promise<unknown> => underWay;
