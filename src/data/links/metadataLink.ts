import { ApolloLink } from '@apollo/client';
import { tap } from 'rxjs';

import { monitoring } from '../../platform/monitoring';
import { getResourceKey } from './operationAccessors';

const hexDigits = (length: number) =>
  Array.from({ length }, () => Math.floor(Math.random() * 16).toString(16)).join('');

/**
 * Gives each request an id for the logs, and reports its start and end to monitoring. If the request fails,
 * `gqlErrorHandler` reports the end.
 */
export const metadataLink = (url: string) =>
  new ApolloLink((operation, forward) => {
    operation.setContext(({ headers }) => ({
      headers: { ...headers, 'x-request-id': hexDigits(32) },
    }));
    const key = getResourceKey(operation);
    monitoring.startResource(key, 'POST', url);
    let isAnswered = false;
    return forward(operation).pipe(
      tap({
        next: () => {
          isAnswered = true;
          monitoring.stopResource(key, 200);
        },
        unsubscribe: () => {
          if (!isAnswered) monitoring.stopResource(key, 0);
        },
      }),
    );
  });
