import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { useTranslation } from '../../../i18n/useTranslation';
import { ERoute } from '../../../navigation/routes';
import { accessibilityLabels } from '../../../ui/accessibilityLabels';
import { createStyles } from '../../../ui/createStyles';
import { useReportLayoutShifts } from '../../../ui/layoutShifts';
import { appTestIDs } from '../../../ui/testIDs';
import { TouchableRow } from '../../../ui/TouchableRow';
import { BagProductTile, listDetails } from '../BagProductTile';
import { keyRows, type LineItem } from '../lineItems';
import { SwipeableRow } from './SwipeableRow';
import { type RowActions, useBagOrderItems } from './useBagOrderItems';

type BagOrderItemsProps = RowActions & {
  items: readonly LineItem[];
  showActions?: boolean;
  onImageLoaded?: (image: string) => void;
};

/** One row for each piece of a bag, an order or a return. */
export function BagOrderItems({
  items,
  showActions = true,
  onImageLoaded,
  ...actions
}: BagOrderItemsProps) {
  const { t } = useTranslation();
  const { width: bagProductTileWidth } = useSafeAreaFrame();
  const rows = useBagOrderItems(actions);
  const { handleDeleteItem, handleMoveToWishlist, shouldRenderWithSwipeActions } = rows;

  /** Screen readers treat a row as a single element, so its links become accessibility actions. */
  const linksOf = (item: LineItem) => ({
    accessibilityActions: [
      ...(handleMoveToWishlist
        ? [{ name: 'move', label: t('bag.moveToWishlistActionTitle') }]
        : []),
      { name: 'remove', label: t('bag.removeActionTitle') },
    ],
    onAccessibilityAction: ({ nativeEvent }: { nativeEvent: { actionName: string } }) =>
      nativeEvent.actionName === 'move' ? handleMoveToWishlist?.(item) : handleDeleteItem(item),
  });

  const keyedItems = keyRows(items);
  useReportLayoutShifts(keyedItems.map(({ key }) => key).join());

  return keyedItems.map(({ key, item }, index) => {
    const row = (
      <TouchableRow
        key={key}
        accessibilityRole={showActions ? 'link' : 'button'}
        accessibilityLabel={accessibilityLabels.productGridItem(
          `${item.brand?.name ?? ''} ${item.name}`,
          item.price.formatSale,
          item.price.formatRegular,
        )}
        accessibilityDetails={listDetails(item, t)}
        {...(showActions && linksOf(item))}
        onPress={() =>
          shouldRenderWithSwipeActions
            ? rows.handleSwipeableOnPress(item)
            : rows.handleOnPress(item)
        }
        testID={appTestIDs.ShoppingBag.itemGoToDetails(index)}
        style={[styles.row, shouldRenderWithSwipeActions && { width: bagProductTileWidth }]}
      >
        <BagProductTile
          item={item}
          currentScreen={ERoute.BAG}
          showActions={showActions}
          onDeleteItem={(removed) => handleDeleteItem(removed)}
          onMoveToWishlist={handleMoveToWishlist && ((moved) => handleMoveToWishlist(moved))}
          onImageLoadedOrError={onImageLoaded}
        />
      </TouchableRow>
    );
    return shouldRenderWithSwipeActions ? (
      <SwipeableRow
        key={key}
        onMove={() => handleMoveToWishlist?.(item, true)}
        onRemove={() => handleDeleteItem(item, true)}
        onOpenStart={rows.handleOnSwipeableOpenStartDrag}
        onOpen={rows.handleOnSwipeableOpen}
        onClose={rows.handleOnSwipeableClose}
      >
        {row}
      </SwipeableRow>
    ) : (
      row
    );
  });
}

const styles = createStyles({
  row: { marginBottom: '$unit * 8', paddingHorizontal: '$containerPadding' },
});
