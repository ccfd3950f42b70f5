import { ApolloLink } from '@apollo/client';
import { tap } from 'rxjs';

import { monitoring } from '../../platform/monitoring';
import { getResourceKey } from './operationAccessors';

const hexDigits = (length: number) =>
  Array.from({ length }, () => Math.floor(Math.random() * 16).toString(16)).join('');

/**
 * Gives each request an id for the server's logs and the app's, and starts its entry in monitoring. This link
 * ends the entry after an answer or a cancellation. After a failure, the error link ends it, unless a retry
 * follows.
 */
export const createMetadataLink = (url: string) =>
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
