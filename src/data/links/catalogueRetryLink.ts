import { RetryLink } from '@apollo/client/link/retry';

import { httpStatusOf, retryDelay, RetryLinkMaxAttempts } from './retryPolicy';

/** The catalogue has no mutations, so every operation can be retried after a gateway timeout. */
export const isGatewayTimeout = (failure: object) => httpStatusOf(failure) === 504;

export const retryLink = new RetryLink({
  delay: retryDelay,
  attempts: { max: RetryLinkMaxAttempts.AG_HALCYRA, retryIf: isGatewayTimeout },
});
