import { RetryLink } from '@apollo/client/link/retry';

import { httpStatusOf, retryDelay, RetryLinkMaxAttempts } from './retryPolicy';

/** Without an answer the order may exist, and a second one would be another order. */
const placesOrders = /^(PlaceOrder|ConfirmOrder)/;

/** Only operations that the flags name are tried again: most of the others change something. */
export function retryIf(
  failure: { message: string },
  operation: { operationName?: string },
  retryOperations?: readonly string[],
): boolean {
  const { operationName = '' } = operation;
  const isListed = Boolean(retryOperations?.includes(operationName));
  const status = httpStatusOf(failure);
  return (
    isListed &&
    !placesOrders.test(operationName) &&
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
