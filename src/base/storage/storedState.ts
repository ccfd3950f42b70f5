import { useEffect, useMemo, useState } from 'react';

import { withStoreTimeout, readText, warnOfStorage, writeText } from './storedTexts';
import { createStoredValue, type StoredPair, type StoredSetter } from './storedValue';
import { isStoredValue, type StoredKey, type StoredValue } from './storedValues';

const parse = <Key extends StoredKey>(key: Key, text: string): StoredValue<Key> | null => {
  const json: unknown = text === '' ? '' : JSON.parse(text);
  if (json === null) {
    return null;
  }
  if (!isStoredValue(key, json)) {
    throw new Error('The stored value is of another kind');
  }
  return json;
};

/**
 * Gives null for a key that holds nothing, or something unreadable. Waits for a store that fails
 * until it answers: what is decided once for all needs the true value.
 */
export const readStoredKey = async <Key extends StoredKey>(
  key: Key,
): Promise<StoredValue<Key> | null> => {
  const text = await readText(key);
  try {
    return text === null ? null : parse(key, text);
  } catch (error) {
    warnOfStorage('Could not read from storage', { key, error });
    return null;
  }
};

/** The same for those who can't wait so long: undefined when the store doesn't answer in time. */
export const readStoredKeyWithTimeout = <Key extends StoredKey>(key: Key) =>
  withStoreTimeout(readStoredKey(key));

/** Gives null also when the store doesn't answer in time. */
export const loadStoredKey = async <Key extends StoredKey>(key: Key) =>
  (await readStoredKeyWithTimeout(key)) ?? null;

/**
 * Removes the key when the value is null. Ends with the first try and never fails: what the store
 * doesn't take is written again.
 */
export const persistStoredKey = <Key extends StoredKey>(
  key: Key,
  value: StoredValue<Key> | null | undefined,
): Promise<void> =>
  writeText(key, value === null || value === undefined ? null : JSON.stringify(value));

/** What a stored value is made of, for holders of their own. */
export const storedSource = <Key extends StoredKey>(key: Key) => ({
  load: () => readStoredKey(key),
  persist: (value: StoredValue<Key> | null) => void persistStoredKey(key, value),
  withTimeout: withStoreTimeout,
});

/** How each key is removed where a view shows it. */
const openCopies = new Map<StoredKey, Set<(value: null) => void>>();

/** Removes a key from outside of any view; the views that show it follow. */
export const removeStoredKey = (key: StoredKey): void => {
  openCopies.get(key)?.forEach((set) => set(null));
  void persistStoredKey(key, null);
};

const openCopy = (key: StoredKey, set: (value: null) => void) => {
  const copies = openCopies.get(key) ?? new Set();
  openCopies.set(key, copies.add(set));
  return () => {
    copies.delete(set);
  };
};

/**
 * One stored value in a view's state: the value, its setter and whether the store has been read.
 * Each use holds its own copy.
 */
export const useStoredState = <Key extends StoredKey>(
  key: Key,
  defaultValue: StoredValue<Key> | null = null,
): [StoredValue<Key> | null, StoredSetter<StoredValue<Key>>, boolean] => {
  const [firstDefault] = useState(defaultValue);
  const [pair, setPair] = useState<StoredPair<StoredValue<Key>>>({
    hydrated: false,
    value: firstDefault,
  });
  const stored = useMemo(
    () => createStoredValue<StoredValue<Key>>(storedSource(key), firstDefault),
    [key, firstDefault],
  );
  useEffect(() => stored.open(setPair), [stored]);
  useEffect(() => openCopy(key, stored.set), [key, stored]);

  return [pair.value, stored.set, pair.hydrated];
};
