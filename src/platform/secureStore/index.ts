import * as SecureStorage from 'expo-secure-store';

import type { SecureStore } from './contract';

/**
 * A notification can start the app while the phone is locked. If the session couldn't be read then, it would
 * be lost.
 */
const whenReadable = { keychainAccessible: SecureStorage.AFTER_FIRST_UNLOCK };

export const secureStore: SecureStore = {
  getItem: (key) => SecureStorage.getItemAsync(key),
  setItem: (key, value) => SecureStorage.setItemAsync(key, value, whenReadable),
  removeItem: (key) => SecureStorage.deleteItemAsync(key),
};
