import type { ApolloCache } from '@apollo/client';

import { commerceLinks } from '../links/order';
import { commerceOptions } from '../operationFactory';
import { createCache, createClient } from './createClient';

/** Builds a new commerce client, which every commerce operation uses from now on. */
export function setAppSyncClient(cache: ApolloCache, retryOperations: readonly string[]) {
  const build = (withCache: ApolloCache) => createClient(withCache, commerceLinks(retryOperations));
  commerceOptions.buildWith(() => build(createCache('appSync')));
  commerceOptions.client = build(cache);
}
