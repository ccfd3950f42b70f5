import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { Position, Variant } from '../../base/toast';
import { EErrorPath, EErrorTypes } from '../../data/errors/errorTypes';
import { useTranslation } from '../../i18n/useTranslation';
import { openBag } from '../../navigation/openBag';
import { openCheckout } from '../../navigation/openCheckout';
import type { ShopStackParams } from '../../navigation/routeParams';
import type { ERoute } from '../../navigation/routes';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { useReportShifts } from '../../ui/shifts';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useNotification } from '../../ui/toasts/notifications';
import { useCart } from '../bag/cart';
import { withoutGaps, type LineItem } from '../bag/lineItems';
import { useFailureMessage } from '../bag/useFailureMessage';
import { EWishlistAction, useDeleteFromWishlist } from './deleteFromWishlist';
import { useWishlistReports } from './wishlistReports';
import {
  areAllTicked,
  readSelection,
  tick,
  tickAllOrNone,
  type Selection,
} from './wishlistSelection';
import { useWishlistState } from './wishlistState';

/** How a removal or a move has ended, until there is nothing left to wait for. */
type Outcome =
  { action: EWishlistAction; items: readonly LineItem[]; error?: undefined } | { error: unknown };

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
  const describeFailure = useFailureMessage(EErrorPath.WISHLIST);
  const { reportView, reportAction } = useWishlistReports(cart?.currency);
  const { data, isLoading: isWishlistLoading, failure, retry } = useWishlistState(reportView);
  const { deleteItemsFromWishlist, moveItemsToCart, isLoading } = useDeleteFromWishlist();
  const products = withoutGaps(data?.items);

  const [isEditing, setIsEditing] = useState(false);
  const [selection, setSelection] = useState<Selection>([]);
  const { selectedItems, selectedItemsToMoveToCart } = readSelection(selection, products);

  // The tab bar gives way to the screen's own while wishes are ticked.
  useEffect(() => navigation.setParams({ isEditing }), [navigation, isEditing]);

  const handleOpenCheckout = (moved: readonly LineItem[]) => {
    const skus = withoutGaps(cart?.items).map(({ size }) => size.sku);
    // The bag holds them by now, unless it could not be read again.
    const missing = moved.map(({ size }) => size.sku).filter((sku) => !skus.includes(sku));
    openCheckout({
      skus: [...skus, ...missing].filter(Boolean),
      cartToken: cart?.token,
      isLoggedIn: true,
    });
  };

  const outcome = useRef<Outcome>(undefined);
  const showOutcome = useEffectEvent(() => {
    const ended = outcome.current;
    outcome.current = undefined;
    if (!ended) return;
    const isMove = 'action' in ended && ended.action === EWishlistAction.MOVE_TO_CART;
    addNotification(NotificationsKey.WISHLIST, {
      position: Position.TOP,
      ...('action' in ended
        ? {
            variant: Variant.CONFIRMATION,
            message: t(successMessages[ended.action], { count: ended.items.length }),
          }
        : { variant: Variant.ERROR, message: describeFailure(ended.error).message }),
      ctaTitle: t(isMove ? 'toast.checkout' : 'toast.dismiss'),
      ...(isMove && { onPress: () => handleOpenCheckout(ended.items) }),
    });
  });
  const isBusy = isWishlistLoading || isLoading;
  useEffect(() => {
    if (!isBusy) showOutcome();
  }, [isBusy]);

  const handleSuccess = (items: readonly LineItem[], action: EWishlistAction) => {
    reportAction(items, action, true);
    setSelection([]);
    setIsEditing(false);
    outcome.current = { action, items };
  };
  const handleFailure = (failure: unknown, items: readonly LineItem[], action: EWishlistAction) => {
    reportAction(items, action, false);
    const isGone = describeFailure(failure).errorType === EErrorTypes.NOT_FOUND;
    // What is gone already needs no removal, and the list is read anew.
    if (action === EWishlistAction.REMOVE && isGone) return;
    outcome.current = { error: failure };
  };
  const remove = (items: readonly LineItem[]) =>
    void deleteItemsFromWishlist(items, handleFailure, handleSuccess);
  const move = (items: readonly LineItem[]) =>
    void moveItemsToCart(items, handleFailure, handleSuccess);

  // The next wish takes the place of one that goes.
  useReportShifts(products.map(({ size }) => size.sku).join());

  return {
    cartCount,
    products,
    /** Whether the shop has answered what is on the list. */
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
      void logAppEvent(EventType.InAppNotifCheckoutClicked, 'wishlist', 'checkout');
      openBag();
    },
    handleEdit: () => {
      setSelection([]);
      setIsEditing(!isEditing);
    },
    handleSelect: (isTicked: boolean, { size }: LineItem) =>
      setSelection((current) => tick(current, isTicked, size.sku)),
    handleSelectAll: () => setSelection(tickAllOrNone(selection, products)),
    handleDeleteItemsFromWishlist: () => remove(selectedItems),
    handleMoveItemsToCart: () => move(selectedItemsToMoveToCart),
    handleActionsToWishlist: (cannotMove: boolean, item: LineItem) =>
      cannotMove ? remove([item]) : move([item]),
  };
};
