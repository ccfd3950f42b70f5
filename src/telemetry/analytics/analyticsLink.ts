import { ApolloLink } from '@apollo/client';
import { concatMap } from 'rxjs';

import { createFailFastTimeout } from '../../base/createFailFastTimeout';
import type { getClients } from '../../data/clients/getClients';
import { pageViewEventTracker } from './pageViews';

const failFast = createFailFastTimeout('A page view');

/**
 * Reports a page view when the response for the page arrives. The screen gets the response after the report.
 * `failFast` limits this wait.
 */
export const createAnalyticsLink = (currentClients: typeof getClients) =>
  new ApolloLink((operation, forward) => {
    const track = pageViewEventTracker[operation.operationName ?? ''];
    if (!track) return forward(operation);
    return forward(operation).pipe(
      concatMap(async (result) => {
        await failFast(track(currentClients(), operation, result)).catch(() => {});
        return result;
      }),
    );
  });
