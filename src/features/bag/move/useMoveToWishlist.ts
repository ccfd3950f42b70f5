import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { Position, Variant } from '../../../base/toast';
import { EErrorPath, mapErrorTypeToVariant } from '../../../data/errors/errorTypes';
import { useTranslation } from '../../../i18n/useTranslation';
import { ERoute } from '../../../navigation/routes';
import { haptics } from '../../../platform/haptics';
import { useCustomer } from '../../../state/customer';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';
import { useCart } from '../cart';
import { titleOf, type LineItem } from '../lineItems';
import { useFailureMessage } from '../useFailureMessage';
import { useUndoToast } from '../useUndoToast';
import { useCartToWishlist } from './useCartToWishlist';
import { useMoveReports } from './useMoveReports';

/** Moves a piece of the bag to the wishlist. A guest logs in first. */
export const useMoveToWishlist = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { customerId } = useCustomer();
  const { cartCustomerId } = useCart();
  const { addNotification, withdrawReports } = useNotification();
  const describeFailure = useFailureMessage(EErrorPath.CART);
  const showUndoToast = useUndoToast();
  const { reportPress, reportMove, reportUndo } = useMoveReports();
  const { moveItemsFromCartToWishlist, undoMoveItemsFromCartToWishlist, loading } =
    useCartToWishlist();
  /** Waits for the bag of the customer who has just logged in. */
  const [pending, setPending] = useState<{ item: LineItem }>();
  const lastMoved = useRef<typeof pending>(undefined);

  const showFailure = (error: unknown) => {
    const { errorType = '', message } = describeFailure(error);
    addNotification(NotificationsKey.CART, {
      variant: mapErrorTypeToVariant[errorType] ?? Variant.ERROR,
      position: Position.TOP,
      message,
      ctaTitle: t('toast.dismiss'),
    });
  };

  const undo = async (item: LineItem) => {
    const hasMoved = await undoMoveItemsFromCartToWishlist(item, (_, error) => {
      showFailure(error);
      reportUndo(item, false);
    });
    if (!hasMoved) return;
    reportUndo(item, true);
    haptics.trigger('clockTick');
  };

  const move = async (item: LineItem) => {
    withdrawReports();
    const hasMoved = await moveItemsFromCartToWishlist(item, (_, error) => {
      showFailure(error);
      reportMove(item, false);
    });
    if (!hasMoved) return;
    showUndoToast(t('bag.moveToWishlist', { item: titleOf(item) }), () => void undo(item));
    reportMove(item, true);
  };

  const movePending = useEffectEvent(() => {
    if (!pending || pending === lastMoved.current) return;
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
      onLoginRegisterSuccess: () => setPending({ item }),
    });
    return undefined;
  };

  return { handleMoveItemToWishlist, loading };
};
