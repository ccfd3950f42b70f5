import { keyValueStore } from '../../platform/keyValueStore';
import { secureStore } from '../../platform/secureStore';
import type { SecureStore } from '../../platform/secureStore/contract';
import { ELocalStorageKey } from './storageKeys';

const SECURED_KEYS = [ELocalStorageKey.CUSTOMER_TOKEN, ELocalStorageKey.USER_CREDENTIALS];

export const isSecuredKey = (key: string): boolean =>
  SECURED_KEYS.some((secured) => secured === key);

/**
 * Marks the keychain's entries as belonging to this installation. The mark is in the key-value store, because
 * the keychain isn't cleared when the app is deleted.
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
 * Deletes an earlier installation's entries from the keychain. Moves an old app version's token into the
 * keychain, or returns the token if that fails.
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
