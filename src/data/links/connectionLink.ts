import { ApolloLink } from '@apollo/client';
import { AppState } from 'react-native';
import { tap } from 'rxjs';

import { network } from '../../platform/network';

/**
 * Grows when the app goes to the background, when it comes back, and when the network returns: the phone drops
 * connections meanwhile.
 */
let changes = 0;
/** What `changes` was when the newest answered request was sent. */
let provenAt = 0;
let isInBackground = false;

AppState.addEventListener('change', (state) => {
  // On iOS, a sheet of the system makes the app "inactive", but the app keeps its connections.
  if (state === 'inactive' || isInBackground === (state === 'background')) return;
  isInBackground = !isInBackground;
  changes += 1;
});

network.subscribe(({ isConnected }) => {
  if (isConnected) changes += 1;
});

/**
 * Whether the commerce API has answered a request that was sent since the app was last in the background or
 * offline. If not, the next request may get lost in a dead connection.
 */
export const isConnectionProven = (): boolean => provenAt === changes;

/** Notes the answers that `isConnectionProven` needs. */
export const connectionLink = new ApolloLink((operation, forward) => {
  const sentAt = changes;
  return forward(operation).pipe(
    tap(() => {
      provenAt = Math.max(provenAt, sentAt);
    }),
  );
});
