/*
 * Provides one function that takes pieces off the wishlist, either for good or into the bag.
 * However the change ends, the wishlist is refreshed, and only then does the caller's promise
 * settle.
 */
import { useDeleteItemsFromWishListMutation } from '../../data/commerce/operations';
import { sendChange } from '../../session/sendChange';
import { useCart } from '../bag/cart';
import { useShippingCountry, useWishlistVariables } from './useWishlistVariables';
import { wishlistOf } from './wishlistOf';

export enum EWishlistAction {
  MOVE_TO_CART = 'moveToCart',
  REMOVE = 'remove',
}

/** Removes pieces from the wishlist, or moves them to the bag. Rejects with the shop's error. */
export const useDeleteFromWishlist = () => {
  const variables = useWishlistVariables();
  const countryCode = useShippingCountry();
  const { moveItems } = useCart();
  // The answer bypasses Apollo's cache. The lists in the app change through the refresh that
  // follows.
  const [remove] = useDeleteItemsFromWishListMutation({ fetchPolicy: 'no-cache' });

  const deleteItemsFromWishlist = (skus: string[]) => {
    const { languageCode, customerId } = variables;
    const wishlist = wishlistOf(variables);
    return sendChange({
      name: `take ${skus.join()} off the wishlist of ${customerId}`,
      send: async () => {
        const answer = await remove({ variables: { languageCode, customerId, countryCode, skus } });
        return answer.data?.deleteItemsFromWishList && 'removed';
      },
      // Confirms the removal only if none of the pieces is left: after removing A and B, a list
      // that still holds B gives undefined.
      lookUp: async () => {
        const wishes = await wishlist.read();
        return wishes && !skus.some((sku) => wishes.includes(sku)) ? 'removed' : undefined;
      },
    });
  };

  // Turns a falsy result into a rejection, so the caller can't take it for a success.
  const moveItemsToCart = async (skus: string[]) => {
    if (!(await moveItems('bag', skus))) throw new Error('There is no bag to move it into');
  };

  // `finally` passes on the outcome of the change, so an error still reaches the caller after the
  // refresh.
  return async (action: EWishlistAction, skus: string[]): Promise<void> => {
    const { refresh } = wishlistOf(variables);
    const change = action === EWishlistAction.REMOVE ? deleteItemsFromWishlist : moveItemsToCart;
    await change(skus).finally(refresh);
  };
};
