import type { ApolloCache } from '@apollo/client';

import { commerceLinks } from '../links/order';
import { commerceOptions } from '../operationFactory';
import { createCache, createClient } from './createClient';

let retriedOperations: readonly string[] = [];

/**
 * Builds a new commerce client, which every commerce operation uses from now on. Open queries keep what
 * they show until it has answered them.
 */
export function setAppSyncClient(cache: ApolloCache, retryOperations: readonly string[]) {
  retriedOperations = retryOperations;
  commerceOptions.client = createClient(cache, commerceLinks(retryOperations));
}

/** Has everything that is shown asked anew, and trusts nothing that was answered before. */
export const renewCommerceAnswers = () =>
  setAppSyncClient(createCache('appSync'), retriedOperations);

/**
 * For a change of customer: nothing that the commerce server has told the earlier one stays, neither in
 * the cache nor on an open screen, whether or not new flags follow.
 */
export function forgetCommerceAnswers() {
  commerceOptions.beginEra(createClient(createCache('appSync'), commerceLinks(retriedOperations)));
}
