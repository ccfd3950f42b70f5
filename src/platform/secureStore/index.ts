import * as SecureStorage from 'expo-secure-store';

import type { SecureStore } from './contract';

/**
 * Without this, customers would lose their session if a notification starts the app while the phone is
 * locked.
 */
const whenReadable = { keychainAccessible: SecureStorage.AFTER_FIRST_UNLOCK };

export const secureStore: SecureStore = {
  getItem: (key) => SecureStorage.getItemAsync(key),
  setItem: (key, value) => SecureStorage.setItemAsync(key, value, whenReadable),
  removeItem: (key) => SecureStorage.deleteItemAsync(key),
};
