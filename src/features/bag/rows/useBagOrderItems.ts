import { useRef } from 'react';
import type { SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';

import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { deviceInfo } from '../../../platform/deviceInfo';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import type { LineItem } from '../lineItems';
import { useRemoval } from './useRemoval';

export type RowActions = {
  onPressItem?: (item: LineItem) => void;
  onMoveToWishlist?: (item: LineItem, swiped?: boolean) => void;
  /** Works only on iPhones, and only if the flag `isMobileCartSwipeActionsEnabled` is set. */
  isSwipeActionsEnabled?: boolean;
};

export const useBagOrderItems = ({
  onPressItem,
  onMoveToWishlist,
  isSwipeActionsEnabled = false,
}: RowActions) => {
  const { isMobileCartSwipeActionsEnabled } = useFeatureFlag();
  const remove = useRemoval();
  /** The row that is open or opening; there is at most one. */
  const activeItem = useRef<SwipeableMethods>(null);

  const closeOpenRow = () => {
    activeItem.current?.close();
    activeItem.current = null;
  };

  const handleOnPress = (item: LineItem) => {
    void logAppEvent(EventType.CartToProductDetailsPageClicked, item.code);
    onPressItem?.(item);
  };

  const act = (action: () => unknown) => {
    closeOpenRow();
    void action();
  };

  return {
    shouldRenderWithSwipeActions:
      deviceInfo.platform === 'ios' && isSwipeActionsEnabled && isMobileCartSwipeActionsEnabled,
    handleOnPress,
    handleSwipeableOnPress: (item: LineItem) =>
      activeItem.current ? closeOpenRow() : handleOnPress(item),
    handleDeleteItem: (item: LineItem, swiped = false) => act(() => remove(item, swiped)),
    handleMoveToWishlist:
      onMoveToWishlist &&
      ((item: LineItem, swiped = false) => act(() => onMoveToWishlist(item, swiped))),
    handleOnSwipeableOpenStartDrag: (row: SwipeableMethods | null) => {
      if (activeItem.current !== row) closeOpenRow();
      activeItem.current = row;
    },
    handleOnSwipeableOpen: () => void logAppEvent(EventType.CartRowSwiped),
    handleOnSwipeableClose: (row: SwipeableMethods | null) => {
      if (activeItem.current === row) activeItem.current = null;
    },
  };
};
