/*
 * Holds the state and the actions of the wishlist screen. Pieces are removed or moved through a
 * single async action, whether the tap came from one tile or from the bar for the selection. Its
 * callbacks report the outcome to analytics and show a toast, and a success also ends editing. The
 * selection is kept as skus and matched with the current list on each render, so it tolerates
 * pieces that sell out or disappear.
 */
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { Position, Variant } from '../../base/toast';
import { EErrorPath, EErrorTypes } from '../../data/errors/errorTypes';
import { useTranslation } from '../../i18n/useTranslation';
import { openBag } from '../../navigation/openBag';
import { openCheckout } from '../../navigation/openCheckout';
import type { ShopStackParams } from '../../navigation/routeParams';
import type { ERoute } from '../../navigation/routes';
import { useAsyncAction } from '../../state/useAsyncAction';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { useReportLayoutShifts } from '../../ui/layoutShifts';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useNotification } from '../../ui/toasts/notifications';
import { useCart } from '../bag/cart';
import { titleOf, withoutNulls, type LineItem } from '../bag/lineItems';
import { useItemErrorToast } from '../bag/useItemErrorToast';
import { EWishlistAction, useDeleteFromWishlist } from './deleteFromWishlist';
import { useWishlistAnalytics } from './wishlistAnalytics';
import {
  areAllTicked,
  readSelection,
  tick,
  tickAllOrNone,
  type Selection,
} from './wishlistSelection';
import { useWishlistState } from './wishlistState';

const overWishlist = { channel: NotificationsKey.WISHLIST, position: Position.TOP };

/**
 * Keyed by action, so that a new action without a message fails the type check where the message
 * is looked up.
 */
const successMessages = {
  [EWishlistAction.REMOVE]: 'wishlist.removeItemSuccessMessage',
  [EWishlistAction.MOVE_TO_CART]: 'wishlist.moveToBagSuccessMessage',
} as const;

export const useWishlistLandingScreen = () => {
  const { t } = useTranslation();
  const navigation =
    useNavigation<NavigationProp<ShopStackParams, typeof ERoute.WISHLIST_LANDING>>();
  const { cart, cartCount } = useCart();
  const { addNotification } = useNotification();
  const failures = useItemErrorToast(EErrorPath.WISHLIST);
  const { reportView, reportAction } = useWishlistAnalytics(cart?.currency);
  const { data, isLoading: isWishlistLoading, failure, retry } = useWishlistState(reportView);
  const deleteFromWishlist = useDeleteFromWishlist();
  // Empty before the first answer as well as for an empty wishlist. `isKnown` tells the two apart.
  const products = withoutNulls(data?.items);

  const [isEditing, setIsEditing] = useState(false);
  const [selection, setSelection] = useState<Selection>([]);
  // A selected sku that is no longer on the list stays in `selection` but yields no item, so the
  // numbers and actions of the footer leave it out.
  const { selectedItems, selectedItemsToMoveToCart } = readSelection(selection, products);

  // Hides the tab bar while the customer edits the list, because the screen shows its own bar there.
  useEffect(() => navigation.setParams({ isEditing }), [navigation, isEditing]);

  // Opens the checkout with the whole bag, including what has just been moved. With A and B in
  // `cart` and B and C moved, the skus are A, B, C: B isn't listed twice. Empty skus are dropped.
  const handleOpenCheckout = (moved: readonly LineItem[]) => {
    const skus = withoutNulls(cart?.items).map(({ size }) => size.sku);
    // If the bag could not be fetched again after the move, `cart` lacks the moved pieces.
    const missing = moved.map(({ size }) => size.sku).filter((sku) => !skus.includes(sku));
    openCheckout({
      skus: [...skus, ...missing].filter(Boolean),
      cartToken: cart?.token,
      isLoggedIn: true,
    });
  };

  // Both ways to succeed end here, so the change is reported and the selection emptied even when
  // no confirmation is shown.
  const endEditing = (action: EWishlistAction, items: readonly LineItem[]) => {
    reportAction(items, action, true);
    setSelection([]);
    setIsEditing(false);
  };
  // The arguments of `run` go to `send` and again to the callbacks. These must use their own
  // `items`, not the selection, which may have changed since the start and is emptied on success.
  const { run, isLoading } = useAsyncAction({
    send: (action: EWishlistAction, items: readonly LineItem[]) =>
      deleteFromWishlist(
        action,
        items.map(({ size }) => size.sku),
      ),
    // After a move, the button of the toast leads to the checkout. After a removal it gets a title
    // but no `onPress`.
    onDone: (_, action, items) => {
      endEditing(action, items);
      const isMove = action === EWishlistAction.MOVE_TO_CART;
      addNotification(NotificationsKey.WISHLIST, {
        variant: Variant.CONFIRMATION,
        position: Position.TOP,
        message: t(successMessages[action], { count: items.length }),
        ctaTitle: t(isMove ? 'toast.checkout' : 'toast.dismiss'),
        ...(isMove && { onPress: () => handleOpenCheckout(items) }),
      });
    },
    // Does the same as `onDone`, but without a toast.
    onDoneAway: (_, action, items) => endEditing(action, items),
    // Leaves the mode and the selection alone, so the customer can try again with the same pieces.
    onFailure: (failure, isStillOnScreen, action, items) => {
      reportAction(items, action, false);
      const isAddition = action === EWishlistAction.MOVE_TO_CART;
      // Matters only for a removal, where a missing piece is what the customer wanted. When moving
      // to the bag, the same error means that the piece didn't get there, so it is shown.
      const isGone = failures.describe(failure).errorType === EErrorTypes.NOT_FOUND;
      // The piece had already been removed, for example on another device, so the customer sees no error.
      if (!isAddition && isGone) return;
      failures.show(failure, {
        place: isStillOnScreen && overWishlist,
        names: items.map(titleOf),
        // For an addition to the bag, the error message already says what has failed.
        action: isAddition ? undefined : t('wishlist.removeTitle', { items: '' }).trim(),
        isAddition,
      });
    },
  });
  // The promise can be dropped because the callbacks above handle the outcome.
  const remove = (items: readonly LineItem[]) => void run(EWishlistAction.REMOVE, items);
  const move = (items: readonly LineItem[]) => void run(EWishlistAction.MOVE_TO_CART, items);

  // When a piece is removed, the next one moves to its place. A quick second tap must not press it.
  useReportLayoutShifts(products.map(({ size }) => size.sku).join());

  return {
    cartCount,
    products,
    isKnown: data !== undefined,
    failure,
    retry,
    selection,
    selectedItems,
    selectedItemsToMoveToCart,
    areAllSelected: areAllTicked(selection, products),
    isEditing,
    isWishlistLoading,
    isWishlistActionsLoading: isLoading,
    handleBack: () => navigation.goBack(),
    handleOpenBag: () => {
      void logAppEvent(EventType.InAppNotifCheckoutClicked, {
        fromScreen: 'wishlist',
        destination: 'checkout',
      });
      openBag();
    },
    // Empties the selection on the way in and on the way out, so old ticks don't reappear the next
    // time.
    handleEdit: () => {
      setSelection([]);
      setIsEditing(!isEditing);
    },
    // Builds on the current state instead of the rendered one, so two quick ticks don't overwrite
    // each other.
    handleSelect: (isTicked: boolean, { size }: LineItem) =>
      setSelection((current) => tick(current, isTicked, size.sku)),
    // With 2 of 3 pieces ticked, this ticks all 3; with all 3 ticked, it clears them.
    handleSelectAll: () => setSelection(tickAllOrNone(selection, products)),
    handleDeleteItemsFromWishlist: () => remove(selectedItems),
    // Selected pieces that can't be bought are left out. They stay on the wishlist, but are no
    // longer selected once the move has succeeded.
    handleMoveItemsToCart: () => move(selectedItemsToMoveToCart),
    // A single piece travels as a list of one, so it gets the same reports, toasts and error
    // handling as a selection.
    handleActionsToWishlist: (cannotMove: boolean, item: LineItem) =>
      cannotMove ? remove([item]) : move([item]),
  };
};
