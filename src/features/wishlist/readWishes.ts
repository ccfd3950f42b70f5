import { getClients } from '../../data/clients/getClients';
import { GetWishListDocument, type GetWishListQueryVariables } from '../../data/commerce/generated';
import { withoutGaps } from '../bag/lineItems';

/** The sizes on the customer's wishlist, as the shop holds it now. Fails when it can't be asked. */
export async function readWishes(variables: GetWishListQueryVariables): Promise<string[]> {
  const answer = await getClients().appSyncClient?.query({
    query: GetWishListDocument,
    variables,
    fetchPolicy: 'network-only',
    // The answer to an earlier question may not know of a change.
    context: { queryDeduplication: false },
  });
  const items = answer?.data?.getWishList?.items;
  if (!items) throw new Error('The shop has answered without a wishlist');
  return withoutGaps(items).map(({ size }) => size.sku);
}
