import { keyValueStore } from '../../platform/keyValueStore';
import { secureStore } from '../../platform/secureStore';
import type { SecureStore } from '../../platform/secureStore/contract';
import { ELocalStorageKey } from './storageKeys';

const SECURED_KEYS = [ELocalStorageKey.CUSTOMER_TOKEN, ELocalStorageKey.USER_CREDENTIALS];

export const isSecuredKey = (key: string): boolean =>
  SECURED_KEYS.some((secured) => secured === key);

/**
 * This mark in the key-value store means that the keychain's entries belong to this installation. Deleting
 * the app clears the key-value store, but not the keychain.
 */
const MARK = 'true';

let lastStep: Promise<unknown> = Promise.resolve();

/** Runs one step after the other, because each of them uses both stores. */
const inOrder = <Result>(step: () => Promise<Result>): Promise<Result> => {
  const result = lastStep.then(step);
  lastStep = result.catch(() => undefined);
  return result;
};

const setMark = () => keyValueStore.setItem(ELocalStorageKey.CUSTOMER_TOKEN, MARK);

/**
 * Deletes what an earlier installation left in the keychain, and moves an old app version's token there.
 * Returns the token if this move fails.
 */
const settleInstallation = async (): Promise<string | null> => {
  const found = await keyValueStore.getItem(ELocalStorageKey.CUSTOMER_TOKEN);
  if (found === MARK) {
    return null;
  }
  if (found === null) {
    await Promise.all(SECURED_KEYS.map((key) => secureStore.removeItem(key)));
    await setMark();
    return null;
  }
  try {
    await secureStore.setItem(ELocalStorageKey.CUSTOMER_TOKEN, found);
    await setMark();
    return null;
  } catch {
    return found;
  }
};

export const securedStorage: SecureStore = {
  getItem: (key) =>
    inOrder(async () => {
      const unmovedToken = await settleInstallation();
      return key === ELocalStorageKey.CUSTOMER_TOKEN && unmovedToken !== null
        ? unmovedToken
        : secureStore.getItem(key);
    }),
  setItem: (key, text) =>
    inOrder(async () => {
      await settleInstallation();
      await secureStore.setItem(key, text);
    }),
  removeItem: (key) =>
    inOrder(async () => {
      await settleInstallation();
      await secureStore.removeItem(key);
    }),
};
