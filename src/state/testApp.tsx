import { configure, renderHook, waitFor } from '@testing-library/react-native/pure';
import type { ReactNode } from 'react';

import { Gender } from '../base/enums';
import { FeatureFlagsProvider } from '../base/settings/featureFlags';
import { settings } from '../base/settings/settings';
import type { UserCredentials } from '../base/storage/credentials';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { loadStoredKey, persistStoredKey } from '../base/storage/storedState';
import { ApolloClientProvider } from '../data/clients/ApolloClientProvider';
import { getClients } from '../data/clients/getClients';
import { GetCustomerDocument } from '../data/commerce/generated';
import { record } from '../platform/record';
import { SessionRenewalProvider } from '../session/SessionRenewalProvider';
import { NotificationsProvider, useNotification } from '../ui/toasts/notifications';
import { CountryProvider } from './country';
import { CustomersProvider, useCustomer } from './customer';
import { useRecentSearch } from './recentSearches';
import { StorageProvider, useStorage } from './storage';

// Each test loads this module and Testing Library again, so the setting has to be repeated.
configure({ asyncUtilTimeout: 10_000 });

type Stored = { token: string; customerId: number; credentials: UserCredentials | null };

const providers = ({ children }: { children: ReactNode }) => (
  <StorageProvider>
    <FeatureFlagsProvider>
      <ApolloClientProvider>
        <SessionRenewalProvider>
          <NotificationsProvider>
            <CountryProvider>
              <CustomersProvider>{children}</CustomersProvider>
            </CountryProvider>
          </NotificationsProvider>
        </SessionRenewalProvider>
      </ApolloClientProvider>
    </FeatureFlagsProvider>
  </StorageProvider>
);

/**
 * Starts the providers that know the customer, with a stored session and a full bag. A test loads this module
 * again for each start, because the app checks a stored session only once.
 */
export async function startTestApp(commerceUrl: string, stored: Stored) {
  settings.appSyncApiUrl = commerceUrl;
  await persistStoredKey(ELocalStorageKey.CUSTOMER_TOKEN, stored.token);
  await persistStoredKey(ELocalStorageKey.USER_CREDENTIALS, stored.credentials);
  await persistStoredKey(ELocalStorageKey.CUSTOMER_ID, stored.customerId);
  await persistStoredKey(ELocalStorageKey.CART_TOKEN, 'full-bag');
  await persistStoredKey(ELocalStorageKey.CUSTOMER_PRIVATE_SALE_TAGS, ['vip']);
  await persistStoredKey(ELocalStorageKey.RECENT_SEARCH, [
    { label: 'boots', gender: Gender.Women, params: { query: 'boots' } },
  ]);
  await persistStoredKey(ELocalStorageKey.COUNTRY, 'ca');

  const { result, unmount } = renderHook(
    () => ({ ...useCustomer(), ...useStorage(), ...useNotification(), ...useRecentSearch() }),
    { wrapper: providers },
  );
  return {
    waitFor,
    close: unmount,
    /** What screens read from the providers; nothing until the providers render their children. */
    state: () => result.current,
    storedToken: () => loadStoredKey(ELocalStorageKey.CUSTOMER_TOKEN),
    storedCredentials: () => loadStoredKey(ELocalStorageKey.USER_CREDENTIALS),
    /** A request that only this customer's session may send. */
    ask: () =>
      getClients().appSyncClient?.query({
        query: GetCustomerDocument,
        variables: { customerId: stored.customerId },
        fetchPolicy: 'network-only',
        context: { queryDeduplication: false },
      }),
    /**
     * The same request as a screen sends it. Resolves with the data or the error that the screen would show.
     */
    show: () =>
      new Promise((resolve) => {
        const query = getClients().appSyncClient?.watchQuery({
          query: GetCustomerDocument,
          variables: { customerId: stored.customerId },
          fetchPolicy: 'network-only',
        });
        query?.subscribe((result) => {
          if (!result.loading) resolve(result);
        });
      }),
    renewals: () => record.of('nativeEvents.emit').filter(([name]) => name === 'session.renew'),
    homePageTokens: () => record.of('quentaBridge.refreshHomePage').flat(),
  };
}
