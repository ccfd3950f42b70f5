import type { ApolloCache } from '@apollo/client';

import { GetSalesInfoDocument } from '../commerce/generated';
import { commerceLinks } from '../links/order';
import { commerceOptions } from '../operationFactory';
import { createCache, createClient } from './createClient';

/** The dates of the sales are the same for every customer: without them, prices would be full for a moment. */
const withSalesInfo = (cache: ApolloCache) => {
  const query = GetSalesInfoDocument;
  const data = commerceOptions.client?.readQuery({ query });
  if (data) cache.writeQuery({ query, data });
  return cache;
};

/** Builds a new commerce client, which every commerce operation uses from now on. */
export function setAppSyncClient(cache: ApolloCache, retryOperations: readonly string[]) {
  const build = (withCache: ApolloCache) =>
    createClient(withSalesInfo(withCache), commerceLinks(retryOperations));
  commerceOptions.buildWith(() => build(createCache('appSync')));
  commerceOptions.client = build(cache);
}
