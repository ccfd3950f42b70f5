import type { Subscription } from './subscription';

/**
 * Keeps the newest event until there is a reader, because links and notifications can arrive before the app
 * is ready.
 */
export const createEventBuffer = <Event>(
  listen: (listener: (event: Event) => void) => Subscription,
) => {
  let reader: ((event: Event) => void) | undefined;
  let waiting: { event: Event } | undefined;
  listen((event) => {
    if (reader) reader(event);
    else waiting = { event };
  });

  const take = (): Event | undefined => {
    const event = waiting?.event;
    waiting = undefined;
    return event;
  };

  return {
    take,
    /** Calls `listener` with the waiting event and all later ones. Returns a function that stops this. */
    read(listener: (event: Event) => void): () => void {
      reader = listener;
      const event = take();
      if (event !== undefined) listener(event);
      return () => {
        if (reader === listener) reader = undefined;
      };
    },
  };
};
