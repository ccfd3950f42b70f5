import { useState } from 'react';

import { refreshWishlist } from '../../wishlist/refreshWishlist';
import { useWishlistVariables } from '../../wishlist/useWishlistVariables';
import { useCart } from '../cart';
import type { LineItem } from '../lineItems';

type Failed = (item: LineItem, error: unknown) => void;

/** Moves a piece from the bag to the customer's wishlist, and back. */
export const useCartToWishlist = () => {
  const { moveItems } = useCart();
  const wishlistVariables = useWishlistVariables();
  const [underWay, setUnderWay] = useState(0);

  const send = async (target: 'wishlist' | 'bag', item: LineItem, onError?: Failed) => {
    try {
      const hasMoved = await moveItems(target, [item.size.sku]);
      if (hasMoved) void refreshWishlist(wishlistVariables);
      return hasMoved;
    } catch (error) {
      // It may know better than what is shown: that the piece is there already, or gone.
      void refreshWishlist(wishlistVariables);
      onError?.(item, error);
      return false;
    }
  };
  const move: typeof send = (...change) => {
    setUnderWay((count) => count + 1);
    return send(...change).finally(() => setUnderWay((count) => count - 1));
  };

  return {
    /** Both give whether the piece has moved. */
    moveItemsFromCartToWishlist: (item: LineItem, onError?: Failed) =>
      move('wishlist', item, onError),
    undoMoveItemsFromCartToWishlist: (item: LineItem, onError?: Failed) =>
      move('bag', item, onError),
    loading: underWay > 0,
  };
};
