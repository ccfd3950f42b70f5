/** A shell that delivers the flags late holds nobody up for longer. */
const PATIENCE = 1000;

let underWay: Promise<unknown> = Promise.resolve();

/** The load ends when the views have drawn what it brought. */
export const announceFlagLoad = (load: Promise<void>): void => {
  const end = new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, PATIENCE);
    void load.then(() => {
      clearTimeout(timer);
      // Queries move to a new client only after the drawing that built it.
      setTimeout(resolve);
    });
  });
  underWay = Promise.all([underWay, end]);
};

/** Done when no flags are on their way. */
export const flagsSettled = (): Promise<unknown> => underWay;
