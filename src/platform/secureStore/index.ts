import * as SecureStorage from 'expo-secure-store';

import type { SecureStore } from './contract';

/** The session must be readable while the phone is locked, because a notification may start the app then. */
const whenReadable = { keychainAccessible: SecureStorage.AFTER_FIRST_UNLOCK };

export const secureStore: SecureStore = {
  getItem: (key) => SecureStorage.getItemAsync(key),
  setItem: (key, value) => SecureStorage.setItemAsync(key, value, whenReadable),
  removeItem: (key) => SecureStorage.deleteItemAsync(key),
};
