import { getClients } from '../../data/clients/getClients';
import { GetWishListDocument, type GetWishListQueryVariables } from '../../data/commerce/generated';
import { captureInitiator } from '../../state/initiator';
import { withoutNulls } from '../bag/lineItems';

/**
 * Call this before a mutation, and the returned functions after it. They do nothing if the customer has
 * changed since.
 */
export function wishlistOf(variables: GetWishListQueryVariables) {
  const { isSameCustomer } = captureInitiator();
  const queryOptions = {
    query: GetWishListDocument,
    variables,
    fetchPolicy: 'network-only',
  } as const;

  return {
    /** Returns the skus on the shop's wishlist. Rejects if the request fails. */
    async read(): Promise<string[] | undefined> {
      if (!isSameCustomer()) return undefined;
      const answer = await getClients().appSyncClient?.query({
        ...queryOptions,
        // Keeps Apollo from reusing a running query that was sent before the mutation.
        context: { queryDeduplication: false },
      });
      const items = answer?.data?.getWishList?.items;
      if (!items) throw new Error('The shop has answered without a wishlist');
      return withoutNulls(items).map(({ size }) => size.sku);
    },

    /**
     * Updates the wishlist everywhere in the app. Also call this after a failed mutation: the shop may have
     * made the change.
     */
    async refresh(): Promise<void> {
      const client = getClients().appSyncClient;
      if (!client || !isSameCustomer()) return;
      const shown = [...client.getObservableQueries('active')].filter(
        ({ queryName, options }) =>
          queryName === 'GetWishList' && options.fetchPolicy !== 'cache-only',
      );
      // Errors are ignored here: the screens that show the wishlist report them.
      await Promise.allSettled(
        shown.length > 0 ? shown.map((query) => query.refetch()) : [client.query(queryOptions)],
      );
    },
  };
}
