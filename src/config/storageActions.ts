/*
 * Builds the list of actions that bring the app's stored login into a chosen state, such as an
 * expired token or missing credentials. Most actions write or remove one stored key, while two
 * call a function of `holders` to change what the running app holds. A caller runs an action and
 * shows its message once the promise resolves, so an action reports failure by rejecting.
 */
import { settings } from '../base/settings/settings';
import { securedStorage } from '../base/storage/securedStorage';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { persistStoredKey } from '../base/storage/storedState';
import { keyValueStore } from '../platform/keyValueStore';

type StorageAction = {
  title: string;
  /** Most actions change only stored values. The app reads them at its next start. */
  run: () => Promise<void>;
  /** Shown in a toast afterwards, unless the action failed. */
  message: string;
};

const { CUSTOMER_TOKEN, USER_CREDENTIALS } = ELocalStorageKey;

const unknownCustomer = { email: 'nobody@korvel.example', password: 'virivev' };

/**
 * The functions are passed in, so the list can be built outside React, as the tests do with empty
 * functions.
 */
export const createStorageActions = (holders: {
  setEmail: (email: string) => void;
  deletedEntireSavedFiltersObject: () => void;
}): readonly StorageAction[] => [
  {
    title: 'Clear local storage',
    async run() {
      await keyValueStore.clear().catch(() => {});
      // The credentials get a step of their own, and the tests expect them to be gone from
      // `secureStore` too. A failure here rejects the action.
      await persistStoredKey(USER_CREDENTIALS, null);
    },
    message: 'Local storage cleared. Please reopen the app.',
  },
  {
    title: 'Inject expired user token',
    run: () => persistStoredKey(CUSTOMER_TOKEN, settings.qaExpiredToken || null),
    message: 'Expired user token injected. Please reopen the app.',
  },
  {
    title: 'Inject invalid user token',
    run: () => persistStoredKey(CUSTOMER_TOKEN, settings.qaInvalidToken || null),
    message: 'Invalid user token injected. Please reopen the app.',
  },
  {
    title: 'Inject empty email',
    // `async` turns a synchronous call into the promise that `run` must return, and an error
    // thrown by it into a rejection.
    run: async () => holders.setEmail(''),
    message: 'Empty email injected.',
  },
  {
    title: 'Remove user token',
    run: () => securedStorage.removeItem(CUSTOMER_TOKEN),
    message: 'User token removed. Please reopen the app.',
  },
  {
    title: 'Remove user credentials (username / password)',
    run: () => securedStorage.removeItem(USER_CREDENTIALS),
    message: 'User credentials removed. Please reopen the app.',
  },
  {
    title: 'Inject invalid user credentials (username / password)',
    run: () => persistStoredKey(USER_CREDENTIALS, unknownCustomer),
    message: 'Invalid user credentials injected. Please reopen the app.',
  },
  {
    title: 'Clear user saved filters object',
    run: async () => holders.deletedEntireSavedFiltersObject(),
    message: 'User saved filters object cleared. Please restart the app to see the changes.',
  },
];
