import { useEffect, useMemo, useState } from 'react';

import {
  withStoreTimeout,
  readStoredText,
  logStorageWarning,
  writeStoredText,
} from './storedTexts';
import { createStoredValue, type HydratedValue, type StoredSetter } from './storedValue';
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
 * Reads a value. Returns null if it is missing or invalid. If the store fails, waits until it works again.
 * Use this for decisions that can't be corrected later.
 */
export const readStoredKey = async <Key extends StoredKey>(
  key: Key,
): Promise<StoredValue<Key> | null> => {
  const text = await readStoredText(key);
  try {
    return text === null ? null : parse(key, text);
  } catch (error) {
    logStorageWarning('Could not read from storage', { key, error });
    return null;
  }
};

/** Like `readStoredKey`, but returns undefined if the store doesn't answer in time. */
export const readStoredKeyWithTimeout = <Key extends StoredKey>(key: Key) =>
  withStoreTimeout(readStoredKey(key));

/** Like `readStoredKey`, but also returns null if the store doesn't answer in time. */
export const loadStoredKey = async <Key extends StoredKey>(key: Key) =>
  (await readStoredKeyWithTimeout(key)) ?? null;

/**
 * Stores a value, or removes the key if the value is null. Resolves after the first attempt, even if that
 * fails: more attempts follow in the background.
 */
export const persistStoredKey = <Key extends StoredKey>(
  key: Key,
  value: StoredValue<Key> | null | undefined,
): Promise<void> =>
  writeStoredText(key, value === null || value === undefined ? null : JSON.stringify(value));

/** The source with which `createStoredValue` reads and writes this key. */
export const storedSource = <Key extends StoredKey>(key: Key) => ({
  load: () => readStoredKey(key),
  persist: (value: StoredValue<Key> | null) => void persistStoredKey(key, value),
  withTimeout: withStoreTimeout,
});

/** For each key, the setters of all components that show it. */
const openCopies = new Map<StoredKey, Set<(value: null) => void>>();

/** Removes a key from outside React. Components that show it are updated. */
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
 * A stored value as React state: the value, its setter, and whether the store has been read. Each component
 * has its own copy.
 */
export const useStoredState = <Key extends StoredKey>(
  key: Key,
  defaultValue: StoredValue<Key> | null = null,
): [StoredValue<Key> | null, StoredSetter<StoredValue<Key>>, boolean] => {
  const [firstDefault] = useState(defaultValue);
  const [pair, setPair] = useState<HydratedValue<StoredValue<Key>>>({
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
