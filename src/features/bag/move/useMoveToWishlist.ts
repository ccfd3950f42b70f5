import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { EErrorPath } from '../../../data/errors/errorTypes';
import { useTranslation } from '../../../i18n/useTranslation';
import { ERoute } from '../../../navigation/routes';
import { haptics } from '../../../platform/haptics';
import { type Asker, noteAsker } from '../../../state/asker';
import { useCustomer } from '../../../state/customer';
import { useChange } from '../../../state/useChange';
import { useWishlistVariables } from '../../wishlist/useWishlistVariables';
import { wishlistOf } from '../../wishlist/wishlistOf';
import { useCart } from '../cart';
import { titleOf, type LineItem } from '../lineItems';
import { overBag, usePieceFailure } from '../usePieceFailure';
import { useUndoToast } from '../useUndoToast';
import { useMoveReports } from './useMoveReports';

/** Moves a piece between bag and wishlist, and gives whether that was possible. */
const useMove = () => {
  const { moveItems } = useCart();
  const variables = useWishlistVariables();
  return (target: 'wishlist' | 'bag', { size }: LineItem) => {
    const { refresh } = wishlistOf(variables);
    return moveItems(target, [size.sku]).finally(() => void refresh());
  };
};

/** Moves a piece of the bag to the wishlist. A guest logs in first. */
export const useMoveToWishlist = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { customerId } = useCustomer();
  const { cartCustomerId } = useCart();
  const failures = usePieceFailure(EErrorPath.CART);
  const showUndoToast = useUndoToast();
  const { reportPress, reportMove, reportUndo } = useMoveReports();
  const moveTo = useMove();
  /** Waits for the bag of the customer who has just logged in. */
  const [pending, setPending] = useState<{ item: LineItem; asker: Asker }>();
  const lastMoved = useRef<typeof pending>(undefined);

  const { change: undo, isLoading: isUndoing } = useChange({
    send: (item: LineItem) => moveTo('bag', item),
    onDone: (hasMoved, item) => {
      if (!hasMoved) return;
      reportUndo(item, true);
      haptics.trigger('clockTick');
    },
    onDoneAway: (hasMoved, item) => hasMoved && reportUndo(item, true),
    onFailure: (failure, isHere, item) => {
      reportUndo(item, false);
      failures.show(failure, {
        place: isHere && overBag,
        names: [titleOf(item)],
        isAddition: true,
      });
    },
  });
  const { change: move, isLoading: isMoving } = useChange({
    send: (item: LineItem) => moveTo('wishlist', item),
    onDone: (hasMoved, item) => {
      if (!hasMoved) return;
      reportMove(item, true);
      showUndoToast(t('bag.moveToWishlist', { item: titleOf(item) }), () => void undo(item));
    },
    onDoneAway: (hasMoved, item) => hasMoved && reportMove(item, true),
    onFailure: (failure, isHere, item) => {
      reportMove(item, false);
      failures.show(failure, {
        place: isHere && overBag,
        names: [titleOf(item)],
        action: t('bag.moveToWishlistActionTitle'),
      });
    },
  });

  const movePending = useEffectEvent(() => {
    if (!pending?.asker.isCustomer() || pending === lastMoved.current) return;
    lastMoved.current = pending;
    void move(pending.item);
  });
  const isCartOfCustomer = Boolean(customerId) && cartCustomerId === customerId;
  useEffect(() => {
    if (isCartOfCustomer) movePending();
  }, [isCartOfCustomer, pending]);

  const handleMoveItemToWishlist = (item: LineItem, swiped = false) => {
    reportPress(item, swiped);
    if (customerId) return move(item);
    navigation.navigate(ERoute.LOGIN_REGISTER, {
      banner: t('wishlist.loginInfo'),
      referringScreen: 'CART',
      onLoginRegisterSuccess: () => setPending({ item, asker: noteAsker() }),
    });
    return undefined;
  };

  return { handleMoveItemToWishlist, loading: isMoving || isUndoing };
};
