import { ApolloLink } from '@apollo/client';
import { throwError, timeout } from 'rxjs';

import { ELogsPhase } from '../../base/logs/logNames';
import { logDDWarn } from '../../base/logs/logs';
import { createNetworkError } from '../errors/networkError';
import { getOperationName } from './operationAccessors';

const QUERY_TIMEOUT = 20_000;
/** Longer than the 30 seconds after which the servers give up on a request. */
const MUTATION_TIMEOUT = 40_000;

/**
 * Ends every request that takes too long, even if another link delays it. The error is the same as for a lost
 * connection. A mutation may still have taken effect.
 */
export const timeoutLink = new ApolloLink((operation, forward) => {
  const isQuery = operation.operationType === 'query';
  return forward(operation).pipe(
    timeout({
      first: isQuery ? QUERY_TIMEOUT : MUTATION_TIMEOUT,
      with: () => {
        logDDWarn('Request ran out of time', {
          phase: ELogsPhase.NETWORK,
          extra: { operation: getOperationName(operation) },
        });
        return throwError(() => createNetworkError('Out of time'));
      },
    }),
  );
});
