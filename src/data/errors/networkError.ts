/** The phones' message for every lost connection. The retry rule goes by them, too. */
const MESSAGE = 'Network request failed';

export const createNetworkError = (cause: unknown): Error => new TypeError(MESSAGE, { cause });

/** Whether the server was not reached, or not in time: the customer's connection is the likely reason. */
export const isNetworkError = (failure: unknown): boolean =>
  failure instanceof Error && failure.message === MESSAGE;

/** Names the text for customers who can't be shown what they asked for. */
export const getLoadFailureKey = (failure: unknown) =>
  isNetworkError(failure) ? 'error.noInternetConnection' : 'error.internalError';
