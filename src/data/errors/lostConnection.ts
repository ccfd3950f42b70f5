/** Whether the server was not reached at all; the words are those of `createHttpLink`. */
export const isLostConnection = (failure: unknown): boolean =>
  failure instanceof Error && failure.message === 'Network request failed';
