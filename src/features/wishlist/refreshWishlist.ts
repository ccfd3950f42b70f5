import { getClients } from '../../data/clients/getClients';
import { GetWishListDocument, type GetWishListQueryVariables } from '../../data/commerce/generated';

/** Reads the wishlist anew after a change: for those who show it, else for those who read it from the cache. */
export async function refreshWishlist(variables: GetWishListQueryVariables): Promise<void> {
  const client = getClients().appSyncClient;
  if (!client) return;
  const shown = [...client.getObservableQueries('active')].filter(
    ({ queryName, options }) => queryName === 'GetWishList' && options.fetchPolicy !== 'cache-only',
  );
  // Who shows it shows a failure, too.
  await Promise.allSettled(
    shown.length > 0
      ? shown.map((query) => query.refetch())
      : [client.query({ query: GetWishListDocument, variables, fetchPolicy: 'network-only' })],
  );
}
