/*
 * Moves a piece from the bag to the wishlist and offers an undo in a toast. For a customer the
 * move starts at once; a guest is sent to the login, and the piece waits in state until the bag
 * fetched last belongs to that customer. Both directions go through the same helper, which
 * refreshes the wishlist afterwards, and each outcome is reported to analytics.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { EErrorPath } from '../../../data/errors/errorTypes';
import { useTranslation } from '../../../i18n/useTranslation';
import { ERoute } from '../../../navigation/routes';
import { haptics } from '../../../platform/haptics';
import { useCustomer } from '../../../state/customer';
import { type Initiator, captureInitiator } from '../../../state/initiator';
import { useAsyncAction } from '../../../state/useAsyncAction';
import { useWishlistVariables } from '../../wishlist/useWishlistVariables';
import { wishlistOf } from '../../wishlist/wishlistOf';
import { useCart } from '../cart';
import { titleOf, type LineItem } from '../lineItems';
import { bagToastPlacement, useItemErrorToast } from '../useItemErrorToast';
import { useUndoToast } from '../useUndoToast';
import { useMoveAnalytics } from './useMoveAnalytics';

/** Moves a piece between the bag and the wishlist. Returns false if nothing was moved. */
const useMove = () => {
  const { moveItems } = useCart();
  const variables = useWishlistVariables();
  return (target: 'wishlist' | 'bag', { size }: LineItem) => {
    // The wishlist is looked up before the request is sent, so the refresh goes to the one that
    // was current when the move began.
    const { refresh } = wishlistOf(variables);
    // The refresh runs after a failure too, since the wishlist on screen may be what is out of
    // date.
    return moveItems(target, [size.sku]).finally(() => void refresh());
  };
};

/** Moves a piece from the bag to the wishlist. A guest has to log in first. */
export const useMoveToWishlist = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { customerId } = useCustomer();
  const { cartCustomerId } = useCart();
  const failures = useItemErrorToast(EErrorPath.CART);
  const showUndoToast = useUndoToast();
  const { reportPress, reportMove, reportUndo } = useMoveAnalytics();
  const moveTo = useMove();
  /** The piece to move after a login, once the customer's own bag has been fetched. */
  const [pending, setPending] = useState<{ item: LineItem; initiator: Initiator }>();
  // Remembers which waiting piece has been handled, because pending is never cleared. If the same
  // customer logs out and in again, isCartOfCustomer goes from false to true with the old value,
  // and without this ref the piece would be moved a second time.
  const lastMoved = useRef<typeof pending>(undefined);

  const { run: undo, isLoading: isUndoing } = useAsyncAction({
    send: (item: LineItem) => moveTo('bag', item),
    onDone: (hasMoved, item) => {
      if (!hasMoved) return;
      reportUndo(item, true);
      haptics.trigger('clockTick');
    },
    // This path only reports the undo, without the haptic tick.
    onDoneAway: (hasMoved, item) => hasMoved && reportUndo(item, true),
    onFailure: (failure, isStillOnScreen, item) => {
      reportUndo(item, false);
      failures.show(failure, {
        place: isStillOnScreen && bagToastPlacement,
        names: [titleOf(item)],
        isAddition: true,
      });
    },
  });
  const { run: move, isLoading: isMoving } = useAsyncAction({
    send: (item: LineItem) => moveTo('wishlist', item),
    onDone: (hasMoved, item) => {
      if (!hasMoved) return;
      reportMove(item, true);
      // The undo gets the same item that was moved, so it needs no lookup in a bag that no longer
      // holds it.
      showUndoToast(t('bag.moveToWishlist', { item: titleOf(item) }), () => void undo(item));
    },
    onDoneAway: (hasMoved, item) => hasMoved && reportMove(item, true),
    onFailure: (failure, isStillOnScreen, item) => {
      reportMove(item, false);
      failures.show(failure, {
        place: isStillOnScreen && bagToastPlacement,
        names: [titleOf(item)],
        action: t('bag.moveToWishlistActionTitle'),
      });
    },
  });

  // As an effect event, this reads the latest pending and move without making the effect depend on
  // move, which may change between renders.
  const movePending = useEffectEvent(() => {
    // The customer may have changed while the piece was waiting; then it stays unmoved.
    if (!pending?.initiator.isSameCustomer() || pending === lastMoved.current) return;
    lastMoved.current = pending;
    void move(pending.item);
  });
  // The first check is needed because a guest's bag has customer id 0, which would otherwise match
  // a guest.
  const isCartOfCustomer = Boolean(customerId) && cartCustomerId === customerId;
  useEffect(() => {
    // The login callback and the customer's bag can arrive in either order, so a change in either
    // one triggers the check.
    if (isCartOfCustomer) movePending();
  }, [isCartOfCustomer, pending]);

  const handleMoveItemToWishlist = (item: LineItem, swiped = false) => {
    reportPress(item, swiped);
    if (customerId) return move(item);
    navigation.navigate(ERoute.LOGIN_REGISTER, {
      banner: t('wishlist.loginInfo'),
      referringScreen: 'CART',
      // The initiator is captured when the login succeeds, not at the press, when there was no
      // customer yet.
      onLoginRegisterSuccess: () => setPending({ item, initiator: captureInitiator() }),
    });
    return undefined;
  };

  return { handleMoveItemToWishlist, loading: isMoving || isUndoing };
};
