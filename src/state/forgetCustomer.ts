import { ELocalStorageKey } from '../base/storage/storageKeys';
import { removeStoredKey } from '../base/storage/storedState';
import { commerceEndpoint } from '../data/operationFactory';
import { resetRecentSearch } from './recentSearches';

/**
 * The stored values that are deleted when a session ends. The session deletes its token itself. The preferred
 * department and the saved filters stay on the phone.
 */
const CUSTOMER_KEYS = [
  ELocalStorageKey.CUSTOMER_ID,
  ELocalStorageKey.CUSTOMER_EMAIL,
  ELocalStorageKey.CUSTOMER_PRIVATE_SALE_TAGS,
  ELocalStorageKey.USER_CREDENTIALS,
  ELocalStorageKey.CART_TOKEN,
  ELocalStorageKey.LAST_USED_PAYMENT_METHOD,
] as const;

/**
 * Deletes the customer's data when a session ends. This can happen at the start or while the app is running.
 */
export const forgetCustomer = (): void => {
  CUSTOMER_KEYS.forEach(removeStoredKey);
  resetRecentSearch();
  commerceEndpoint.resetForNewCustomer();
};
