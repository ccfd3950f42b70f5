import { ApolloLink } from '@apollo/client';
import { throwError, timeout } from 'rxjs';

import { ELogsPhase } from '../../base/logs/logNames';
import { logDDWarn } from '../../base/logs/logs';
import { createNetworkError } from '../errors/networkError';
import { getOperationName } from './operationAccessors';

const QUERY_TIMEOUT = 20_000;
/** The servers give up on a request after 30 seconds, so no answer comes later than this. */
const MUTATION_TIMEOUT = 40_000;

/**
 * Ends every request that takes too long, even if another link holds it up. It fails as if the connection was
 * lost, and a mutation may have been done all the same.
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
