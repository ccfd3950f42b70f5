import { ApolloLink } from '@apollo/client';
import { concatMap } from 'rxjs';

import type { getClients } from '../../data/clients/getClients';
import { pageViewEventTracker } from './pageViews';

/** Reports page views from the answers that open a page; such an answer goes on once that is done. */
export const createAnalyticsLink = (currentClients: typeof getClients) =>
  new ApolloLink((operation, forward) => {
    const track = pageViewEventTracker[operation.operationName ?? ''];
    if (!track) return forward(operation);
    return forward(operation).pipe(
      concatMap(async (result) => {
        await track(currentClients(), operation, result);
        return result;
      }),
    );
  });
