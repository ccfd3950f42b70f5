import { HttpLink } from '@apollo/client';

import { createLostConnection } from '../errors/lostConnection';

/** Browsers each have their own words for a lost connection. */
const request: typeof fetch = async (input, init) => {
  try {
    return await fetch(input, init);
  } catch (error) {
    if (init?.signal?.aborted) throw error;
    throw createLostConnection(error);
  }
};

export const createHttpLink = (uri: string) => new HttpLink({ uri, fetch: request });
