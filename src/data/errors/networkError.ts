/** The message of every error for a lost connection. `retryIf` contains the same text. */
const MESSAGE = 'Network request failed';

export const createNetworkError = (cause: unknown): Error => new TypeError(MESSAGE, { cause });

/** Whether the server couldn't be reached, or not in time. The customer's connection is the likely reason. */
export const isNetworkError = (failure: unknown): boolean =>
  failure instanceof Error && failure.message === MESSAGE;

/** The message key for content that couldn't be loaded. */
export const getFailureMessageKey = (failure: unknown) =>
  isNetworkError(failure) ? 'error.noInternetConnection' : 'error.internalError';
