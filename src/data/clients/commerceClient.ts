import type { ApolloCache } from '@apollo/client';

import { GetSalesInfoDocument } from '../commerce/generated';
import { commerceLinks } from '../links/linkChains';
import { commerceEndpoint } from '../operationFactory';
import { createCache, createClient } from './createClient';

/**
 * Copies the sale dates into a new cache, so that reduced prices stay visible. The dates are the same for
 * every customer.
 */
const withSalesInfo = (cache: ApolloCache) => {
  const query = GetSalesInfoDocument;
  const data = commerceEndpoint.client?.readQuery({ query });
  if (data) cache.writeQuery({ query, data });
  return cache;
};

/** Builds a new commerce client, which all commerce operations use from now on. */
export function setAppSyncClient(cache: ApolloCache, retryOperations: readonly string[]) {
  const build = (withCache: ApolloCache) =>
    createClient(withSalesInfo(withCache), commerceLinks(retryOperations));
  commerceEndpoint.setClientFactory(() => build(createCache('appSync')));
  commerceEndpoint.client = build(cache);
}
