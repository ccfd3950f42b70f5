import { ApolloLink, HttpLink } from '@apollo/client';

import { afterTouch } from '../../base/afterTouch';
import { createLostConnection } from '../errors/lostConnection';
import { wholeListsLink } from './wholeListsLink';

/** Each browser has its own message for a lost connection. */
const request: typeof fetch = async (input, init) => {
  try {
    await afterTouch();
    return await fetch(input, init);
  } catch (error) {
    if (init?.signal?.aborted) throw error;
    throw createLostConnection(error);
  }
};

export const createHttpLink = (uri: string) =>
  ApolloLink.from([wholeListsLink, new HttpLink({ uri, fetch: request })]);
