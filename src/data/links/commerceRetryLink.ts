import { RetryLink } from '@apollo/client/link/retry';

import { httpStatusOf, retryDelay, RetryLinkMaxAttempts } from './retryPolicy';

/**
 * Retries only the operations in `retryOperations`, a list from the flags. A mutation is never retried,
 * because it may have taken effect before its answer was lost.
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
