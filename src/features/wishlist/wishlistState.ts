import type { GetWishListQuery } from '../../data/commerce/generated';
import { useGetWishListQuery } from '../../data/commerce/operations';
import { useLoadFailure } from '../../ui/feedback/useLoadFailure';
import { useWishlistVariables } from './useWishlistVariables';

/** The logged-in customer's wishlist. A guest has none, so nothing is fetched. */
export const useWishlistState = (onCompleted?: (answer: GetWishListQuery) => void) => {
  const variables = useWishlistVariables();
  const query = useGetWishListQuery({
    variables,
    skip: !variables.customerId,
    fetchPolicy: 'cache-and-network',
    notifyOnNetworkStatusChange: true,
    onCompleted,
  });
  const data = query.data?.getWishList ?? undefined;
  return { data, ...useLoadFailure(query, Boolean(variables.customerId) && !data) };
};
