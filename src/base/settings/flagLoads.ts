/**
 * A shell that delivers the flags late holds nobody up for longer than these steps. A phone that is busy with
 * its first views takes a single one, however long: its flags may be there already.
 */
const TIMEOUT = { steps: 5, milliseconds: 200 };

let underWay: Promise<unknown> = Promise.resolve();

/** The load ends when the views have drawn what it brought. */
export const trackFlagLoad = (load: Promise<void>): void => {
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
      // Queries move to a new client only after the drawing that built it.
      setTimeout(resolve);
    });
  });
  underWay = Promise.all([underWay, end]);
};

/** Done when no flags are on their way. */
export const flagsSettled = (): Promise<unknown> => underWay;
