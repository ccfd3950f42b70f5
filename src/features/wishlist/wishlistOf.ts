import { getClients } from '../../data/clients/getClients';
import { GetWishListDocument, type GetWishListQueryVariables } from '../../data/commerce/generated';
import { captureInitiator } from '../../state/initiator';
import { withoutNulls } from '../bag/lineItems';

/** The wishlist around a change. Once another customer is there, nothing is asked about it any more. */
export function wishlistOf(variables: GetWishListQueryVariables) {
  const { isSameCustomer } = captureInitiator();
  const question = { query: GetWishListDocument, variables, fetchPolicy: 'network-only' } as const;

  return {
    /** The sizes that the shop holds there now. Fails when it can't be asked. */
    async read(): Promise<string[] | undefined> {
      if (!isSameCustomer()) return undefined;
      const answer = await getClients().appSyncClient?.query({
        ...question,
        // The answer to an earlier question may not know of a change.
        context: { queryDeduplication: false },
      });
      const items = answer?.data?.getWishList?.items;
      if (!items) throw new Error('The shop has answered without a wishlist');
      return withoutNulls(items).map(({ size }) => size.sku);
    },

    /**
     * After a change, also a failed one: the shop may have acted, or know of a piece that is gone. Asks for those
     * who show the wishlist, else for those who read it from the cache.
     */
    async refresh(): Promise<void> {
      const client = getClients().appSyncClient;
      if (!client || !isSameCustomer()) return;
      const shown = [...client.getObservableQueries('active')].filter(
        ({ queryName, options }) =>
          queryName === 'GetWishList' && options.fetchPolicy !== 'cache-only',
      );
      // Who shows it shows a failure, too.
      await Promise.allSettled(
        shown.length > 0 ? shown.map((query) => query.refetch()) : [client.query(question)],
      );
    },
  };
}
