import {
  ApolloClient,
  ApolloLink,
  InMemoryCache,
  type ApolloCache,
  type Cache,
} from '@apollo/client';

import { deviceInfo } from '../../platform/deviceInfo';
import { cacheConfig } from '../cache/cacheConfig';
import { possibleTypes } from '../commerce/generated';
import { createPrefetchLink } from '../links/prefetchLink';
import { timeoutLink } from '../links/timeoutLink';

/**
 * Saves memory. Apollo would keep each result twice to support optimistic responses, which the app doesn't
 * use.
 */
function readOnce(cache: InMemoryCache): InMemoryCache {
  const diff = cache.diff.bind(cache);
  return Object.assign(cache, {
    diff: (options: Cache.DiffOptions) => diff({ ...options, optimistic: false }),
  });
}

export const createCache = (endpoint: keyof typeof cacheConfig) =>
  readOnce(new InMemoryCache({ typePolicies: cacheConfig[endpoint], possibleTypes }));

export const createClient = (cache: ApolloCache, link: ApolloLink) =>
  new ApolloClient({
    cache,
    link: ApolloLink.from([createPrefetchLink(), timeoutLink, link]),
    clientAwareness: { name: `app-${deviceInfo.platform}`, version: deviceInfo.version },
    // Apollo's developer tools need a browser. Phones and tests have none.
    devtools: { enabled: false },
    // A refetch must not set `loading`, or a list would show its placeholder again.
    defaultOptions: {
      watchQuery: { notifyOnNetworkStatusChange: false, context: { isScreenQuery: true } },
    },
  });
