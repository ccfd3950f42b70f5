import { ELocalStorageKey } from '../base/storage/storageKeys';
import { removeStoredKey } from '../base/storage/storedState';
import { commerceEndpoint } from '../data/operationFactory';
import { resetRecentSearch } from './recentSearches';

/**
 * What leaves with a customer. The session's owner ends the token itself; the preferred department
 * and the saved filters stay on the phone.
 */
const CUSTOMER_KEYS = [
  ELocalStorageKey.CUSTOMER_ID,
  ELocalStorageKey.CUSTOMER_EMAIL,
  ELocalStorageKey.CUSTOMER_PRIVATE_SALE_TAGS,
  ELocalStorageKey.USER_CREDENTIALS,
  ELocalStorageKey.CART_TOKEN,
  ELocalStorageKey.LAST_USED_PAYMENT_METHOD,
] as const;

/** The one list of what clears when a session ends, at start or while the app runs. */
export const forgetCustomer = (): void => {
  CUSTOMER_KEYS.forEach(removeStoredKey);
  resetRecentSearch();
  commerceEndpoint.resetForNewCustomer();
};
