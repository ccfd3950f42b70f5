import { useDeleteItemsFromWishListMutation } from '../../data/commerce/operations';
import { sendChange } from '../../session/sendChange';
import { useOneAtATime } from '../../ui/toasts/useOneAtATime';
import { useCart } from '../bag/cart';
import type { LineItem } from '../bag/lineItems';
import { useShippingCountry } from '../bag/shippingCountry';
import { readWishes } from './readWishes';
import { refreshWishlist } from './refreshWishlist';
import { useWishlistVariables } from './useWishlistVariables';

export enum EWishlistAction {
  MOVE_TO_CART = 'moveToCart',
  REMOVE = 'remove',
}

type Items = readonly LineItem[];
type Failed = (error: unknown, items: Items, action: EWishlistAction) => void;
type Succeeded = (items: Items, action: EWishlistAction) => void;

const skusOf = (items: Items) => items.map(({ size }) => size.sku);

/** Takes wishes off the list, or moves them into the bag; one request at a time. */
export const useDeleteFromWishlist = () => {
  const variables = useWishlistVariables();
  const countryCode = useShippingCountry();
  const { moveItems } = useCart();
  const [remove] = useDeleteItemsFromWishListMutation({ fetchPolicy: 'no-cache' });
  const { run, isLoading } = useOneAtATime();

  const change =
    (action: EWishlistAction, send: (skus: string[]) => Promise<unknown>) =>
    (items: Items, onFailure?: Failed, onSuccess?: Succeeded) =>
      run(async () => {
        await send(skusOf(items)).then(
          () => onSuccess?.(items, action),
          (error: unknown) => onFailure?.(error, items, action),
        );
        // Also after a failure: the shop may have acted, or know of a piece that is gone.
        await refreshWishlist(variables);
      });

  return {
    deleteItemsFromWishlist: change(EWishlistAction.REMOVE, (skus) => {
      const { languageCode, customerId } = variables;
      return sendChange({
        name: `take ${skus.join()} off the wishlist of ${customerId}`,
        send: async () => {
          const answer = await remove({
            variables: { languageCode, customerId, countryCode, skus },
          });
          return answer.data?.deleteItemsFromWishList && 'removed';
        },
        lookUp: async () => {
          const wishes = await readWishes(variables);
          return skus.some((sku) => wishes.includes(sku)) ? undefined : 'removed';
        },
      });
    }),
    moveItemsToCart: change(EWishlistAction.MOVE_TO_CART, async (skus) => {
      if (!(await moveItems('bag', skus))) throw new Error('There is no bag to move it into');
    }),
    isLoading,
  };
};
