import type { ApolloCache } from '@apollo/client';

import { GetSalesInfoDocument } from '../commerce/generated';
import { commerceLinks } from '../links/linkChains';
import { commerceEndpoint } from '../operationFactory';
import { createCache, createClient } from './createClient';

/** The dates of the sales are the same for every customer: without them, prices would be full for a moment. */
const withSalesInfo = (cache: ApolloCache) => {
  const query = GetSalesInfoDocument;
  const data = commerceEndpoint.client?.readQuery({ query });
  if (data) cache.writeQuery({ query, data });
  return cache;
};

/** Builds a new commerce client, which every commerce operation uses from now on. */
export function setAppSyncClient(cache: ApolloCache, retryOperations: readonly string[]) {
  const build = (withCache: ApolloCache) =>
    createClient(withSalesInfo(withCache), commerceLinks(retryOperations));
  commerceEndpoint.setClientFactory(() => build(createCache('appSync')));
  commerceEndpoint.client = build(cache);
}
