import { RetryLink } from '@apollo/client/link/retry';

import { httpStatusOf, retryDelay, RetryLinkMaxAttempts } from './retryPolicy';

/**
 * Only operations that the flags name are tried again, and no change: without an answer it may have been
 * made, and would be made twice.
 */
export function retryIf(
  failure: { message: string },
  operation: { operationName?: string; operationType?: string },
  retryOperations?: readonly string[],
): boolean {
  const { operationName = '', operationType } = operation;
  const isListed = Boolean(retryOperations?.includes(operationName));
  const status = httpStatusOf(failure);
  return (
    isListed &&
    operationType !== 'mutation' &&
    (failure.message === 'Network request failed' || status === 503 || status === 504)
  );
}

export const createRetryLink = (retryOperations?: readonly string[]) =>
  new RetryLink({
    delay: retryDelay,
    attempts: {
      max: RetryLinkMaxAttempts.AG_APKORVEL,
      retryIf: (failure, operation) => retryIf(failure, operation, retryOperations),
    },
  });
