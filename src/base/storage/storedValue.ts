export type HydratedValue<Value> = { hydrated: boolean; value: Value | null };

type Updater<Value> = (current: Value | null) => Value | null;

/** Stores a value at once. An updater waits until the old one is read; if that is slow, it may run twice. */
export type StoredSetter<Value> = (next: Value | null | Updater<Value>) => void;

type Source<Value> = {
  /** Resolves when the store has answered, however late that is. */
  load: () => Promise<Value | null>;
  persist: (value: Value | null) => void;
  /** Resolves to undefined if the store takes too long. Without this function, there is no time limit. */
  withTimeout?: (answer: Promise<Value | null>) => Promise<Value | null | undefined>;
};

const isUpdater = <Value>(next: Value | null | Updater<Value>): next is Updater<Value> =>
  typeof next === 'function';

/**
 * A stored value that is read once and written with every change. If the store doesn't answer in time, the
 * default is used until it does.
 */
export const createStoredValue = <Value>(source: Source<Value>, defaultValue: Value | null) => {
  let pair: HydratedValue<Value> = { hydrated: false, value: defaultValue };
  /** Updaters that wait for the stored value. Undefined after the value has been read or replaced. */
  let waiting: Updater<Value>[] | undefined = [];
  let isReading = false;
  let publish: ((pair: HydratedValue<Value>) => void) | undefined;

  const keep = (value: Value | null) => {
    pair = { hydrated: true, value };
    publish?.(pair);
  };

  const applyWaiting = (found: Value | null) =>
    (waiting ?? []).reduce((current, update) => update(current), found);

  const read = async () => {
    isReading = true;
    const answer = source.load();
    void source.withTimeout?.(answer).then((found) => {
      if (found === undefined && !pair.hydrated) keep(applyWaiting(defaultValue));
    });
    const found = (await answer) ?? defaultValue;
    if (!waiting) {
      return;
    }
    const value = applyWaiting(found);
    waiting = undefined;
    if (!Object.is(value, found)) {
      source.persist(value);
    }
    keep(value);
  };

  const set: StoredSetter<Value> = (next) => {
    if (waiting && isUpdater(next)) {
      waiting.push(next);
      if (pair.hydrated) keep(next(pair.value));
      return;
    }
    const value = isUpdater(next) ? next(pair.value) : next;
    if (!waiting && Object.is(value, pair.value)) {
      return;
    }
    waiting = undefined;
    source.persist(value);
    keep(value);
  };

  /** Reads the value, and reports every change until the returned function is called. */
  const open = (listener: (pair: HydratedValue<Value>) => void) => {
    publish = listener;
    if (pair.hydrated) {
      listener(pair);
    } else if (!isReading) {
      void read();
    }
    return () => {
      publish = undefined;
    };
  };

  return { open, set };
};
