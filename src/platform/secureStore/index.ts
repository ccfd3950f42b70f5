import * as SecureStorage from 'expo-secure-store';

import type { SecureStore } from './contract';

/**
 * Lets the app read the session while the phone is locked, because a notification can start the app then. If
 * the session couldn't be read, it would be lost.
 */
const whenReadable = { keychainAccessible: SecureStorage.AFTER_FIRST_UNLOCK };

export const secureStore: SecureStore = {
  getItem: (key) => SecureStorage.getItemAsync(key),
  setItem: (key, value) => SecureStorage.setItemAsync(key, value, whenReadable),
  removeItem: (key) => SecureStorage.deleteItemAsync(key),
};
