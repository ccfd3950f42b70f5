import { getClients } from '../../data/clients/getClients';
import { GetWishListDocument, type GetWishListQueryVariables } from '../../data/commerce/generated';
import { captureInitiator } from '../../state/initiator';
import { withoutNulls } from '../bag/lineItems';

/**
 * Returns functions that fetch the wishlist after a mutation. Call `wishlistOf` before the mutation: if the
 * customer changes in between, nothing is fetched.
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
        // Otherwise Apollo would reuse a running query, which may have been sent before the mutation.
        context: { queryDeduplication: false },
      });
      const items = answer?.data?.getWishList?.items;
      if (!items) throw new Error('The shop has answered without a wishlist');
      return withoutNulls(items).map(({ size }) => size.sku);
    },

    /**
     * Fetches the wishlist again, for all components that show it or read it from the cache. Also needed
     * after a failed mutation: the shop may have made the change, or a piece may be gone.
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
