import { ApolloLink } from '@apollo/client';
import { throwError, timeout } from 'rxjs';

import { ELogsPhase } from '../../base/logs/logNames';
import { logDDWarn } from '../../base/logs/logs';
import { createNetworkError } from '../errors/networkError';
import { getOperationName } from './operationAccessors';

const QUERY_TIMEOUT = 20_000;
/** The servers give up on a request after 30 seconds: what hasn't come by then will never come. */
const MUTATION_TIMEOUT = 40_000;

/**
 * No request keeps a customer waiting without end, whichever link or server holds it up. It fails
 * like one that lost its connection, and a change may have been made all the same.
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
