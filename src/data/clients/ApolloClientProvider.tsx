import { ApolloProvider } from '@apollo/client/react';
import { useState, type ReactNode } from 'react';

import { ENativeEvent } from '../../base/nativeEventNames';
import { useFeatureFlag } from '../../base/settings/featureFlags';
import { useNativeEvent } from '../../base/useNativeEvent';
import { commerceEndpoint } from '../operationFactory';
import { halcyraClient } from './catalogueClient';
import { setAppSyncClient } from './commerceClient';
import { createCache } from './createClient';

/** Repeats the failed queries of open screens. */
const refetchFailedQueries = () => {
  for (const query of commerceEndpoint.client?.getObservableQueries('active').values() ?? []) {
    const { error, loading } = query.getCurrentResult();
    if (error && !loading) query.refetch().catch(() => {});
  }
};

/**
 * Builds a new commerce client each time the flags include retry operations, because that array is then
 * always a new one.
 */
export function ApolloClientProvider({ children }: { children: ReactNode }) {
  const { multivariateMobileRetryOperations: retryOperations } = useFeatureFlag();
  const [builtFor, setBuiltFor] = useState<readonly string[]>();
  // Built during the render, because the components inside send the first requests in their effects.
  if (builtFor !== retryOperations) {
    setBuiltFor(retryOperations);
    setAppSyncClient(createCache('appSync'), retryOperations);
  }
  // Delayed, so that screens with `useAutoRetry` repeat their queries first.
  useNativeEvent(ENativeEvent.SESSION_RENEW, () => void setTimeout(refetchFailedQueries));
  return halcyraClient ? (
    <ApolloProvider client={halcyraClient}>{children}</ApolloProvider>
  ) : (
    children
  );
}
