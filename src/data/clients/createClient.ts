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
 * No mutation here has an optimistic response: nothing is shown as done before its server says so.
 * The library would still read each answer once with and once without such responses, and keep
 * every product of a long list twice.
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
    // The developer tools want a browser; phones and tests have none.
    devtools: { enabled: false },
    // Screens show their own sign of a refetch; a list must not blink back to its placeholder.
    defaultOptions: {
      watchQuery: { notifyOnNetworkStatusChange: false, context: { isScreenQuery: true } },
    },
  });
