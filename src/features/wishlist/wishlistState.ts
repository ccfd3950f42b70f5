import type { GetWishListQuery } from '../../data/commerce/generated';
import { useGetWishListQuery } from '../../data/commerce/operations';
import { useWishlistVariables } from './useWishlistVariables';

/** The logged-in customer's wishlist; a guest has none, and nothing is asked for. */
export const useWishlistState = (onCompleted?: (answer: GetWishListQuery) => void) => {
  const variables = useWishlistVariables();
  const { data, loading, error, refetch } = useGetWishListQuery({
    variables,
    skip: !variables.customerId,
    fetchPolicy: 'cache-and-network',
    notifyOnNetworkStatusChange: true,
    onCompleted,
  });
  return { data: data?.getWishList ?? undefined, isLoading: loading, error, refetch };
};
