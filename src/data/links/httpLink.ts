import { ApolloLink, HttpLink } from '@apollo/client';

import { yieldToPaint } from '../../base/yieldToPaint';
import { createNetworkError } from '../errors/networkError';
import { removeNullItemsLink } from './removeNullItemsLink';

/** Gives every lost connection the same error message, because browsers and phones have different ones. */
const request: typeof fetch = async (input, init) => {
  try {
    await yieldToPaint();
    return await fetch(input, init);
  } catch (error) {
    if (init?.signal?.aborted) throw error;
    throw createNetworkError(error);
  }
};

export const createHttpLink = (uri: string) =>
  ApolloLink.from([removeNullItemsLink, new HttpLink({ uri, fetch: request })]);
