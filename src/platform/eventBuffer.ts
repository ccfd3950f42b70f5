import type { Subscription } from './subscription';

/**
 * Listens from the first moment on, because links and notifications are tapped while the app still renews
 * the session. The newest event that nobody could hear waits, and is given once.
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
    /** Hears of each event, first of the one that waits. Returns what ends it. */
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
