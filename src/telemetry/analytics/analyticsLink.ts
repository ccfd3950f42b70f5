import { ApolloLink } from '@apollo/client';
import { concatMap } from 'rxjs';

import { createFailFastTimeout } from '../../base/createFailFastTimeout';
import type { getClients } from '../../data/clients/getClients';
import { pageViewEventTracker } from './pageViews';

const failFast = createFailFastTimeout('A page view');

/**
 * Reports a page view before the screen gets the page's response. `failFast` limits how long the screen
 * waits.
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
