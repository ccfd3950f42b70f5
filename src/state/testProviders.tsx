import type { ReactNode } from 'react';

import { FeatureFlagsProvider } from '../base/settings/featureFlags';
import { ApolloClientProvider } from '../data/clients/ApolloClientProvider';
import { NotificationsProvider } from '../ui/toasts/notifications';
import { CountryProvider } from './country';
import { CustomersProvider } from './customer';
import { RecentlyViewedProductsProvider } from './recentlyViewedProducts';
import { SalesInfosProvider } from './salesInfo';
import { StorageProvider } from './storage';

/** The context providers that most screens need. */
export const TestProviders = ({ children }: { children: ReactNode }) => (
  <StorageProvider>
    <FeatureFlagsProvider>
      <ApolloClientProvider>
        <NotificationsProvider>
          <CountryProvider>
            <CustomersProvider>
              <RecentlyViewedProductsProvider>
                <SalesInfosProvider>{children}</SalesInfosProvider>
              </RecentlyViewedProductsProvider>
            </CustomersProvider>
          </CountryProvider>
        </NotificationsProvider>
      </ApolloClientProvider>
    </FeatureFlagsProvider>
  </StorageProvider>
);
