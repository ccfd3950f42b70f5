import { ApolloProvider } from '@apollo/client/react';
import { useState, type ReactNode } from 'react';

import { ENativeEvent } from '../../base/nativeEventNames';
import { useFeatureFlag } from '../../base/settings/featureFlags';
import { useNativeEvent } from '../../base/useNativeEvent';
import { commerceEndpoint } from '../operationFactory';
import { halcyraClient } from './catalogueClient';
import { setAppSyncClient } from './commerceClient';
import { createCache } from './createClient';

/** Asks again for whatever an open screen had to go without. */
const askFailedAgain = () => {
  for (const query of commerceEndpoint.client?.getObservableQueries('active').values() ?? []) {
    const { error, loading } = query.getCurrentResult();
    if (error && !loading) query.refetch().catch(() => {});
  }
};

/**
 * Keeps the commerce client in step with the flags. Each delivery brings the list anew, also when
 * its names are the same, so the cache is emptied whenever the customer changes.
 */
export function ApolloClientProvider({ children }: { children: ReactNode }) {
  const { multivariateMobileRetryOperations: retryOperations } = useFeatureFlag();
  const [builtFor, setBuiltFor] = useState<readonly string[]>();
  // While drawing, not in an effect: the first requests are sent by effects of the views inside.
  if (builtFor !== retryOperations) {
    setBuiltFor(retryOperations);
    setAppSyncClient(createCache('appSync'), retryOperations);
  }
  // After the screens that ask again by themselves.
  useNativeEvent(ENativeEvent.SESSION_RENEW, () => void setTimeout(askFailedAgain));
  return halcyraClient ? (
    <ApolloProvider client={halcyraClient}>{children}</ApolloProvider>
  ) : (
    children
  );
}
