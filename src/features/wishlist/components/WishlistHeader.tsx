/*
 * Draws the bar above the grid, which has two looks. Normally it shows the number of saved pieces
 * and a button to start editing; while editing, a button to select or unselect everything and one
 * to finish. It only reports taps, and its owner changes the mode and the selection.
 */
import { View } from 'react-native';

import { padDoubleDigit } from '../../../base/numbers';
import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import { BarButton } from './BarButton';

type WishlistHeaderProps = {
  isEditing: boolean;
  numberItemsInWishlist: number;
  areAllSelected: boolean;
  /**
   * Called both to start and to finish editing, so the owner has to toggle the mode.
   */
  onEditClick: () => void;
  /**
   * Also called for unselecting: `areAllSelected` changes the title and the test ID, not the
   * callback.
   */
  onSelectAllClick: () => void;
};

export function WishlistHeader({
  isEditing,
  numberItemsInWishlist,
  areAllSelected,
  onEditClick,
  onSelectAllClick,
}: WishlistHeaderProps) {
  const { t } = useTranslation();
  const ids = appTestIDs.Wishlist;
  return (
    <View style={styles.bar}>
      {isEditing ? (
        <BarButton
          title={t(
            areAllSelected ? 'wishlist.unselectAllButtonTitle' : 'wishlist.selectAllButtonTitle',
          )}
          onPress={onSelectAllClick}
          testID={areAllSelected ? ids.unselectAllButton : ids.selectAllButton}
        />
      ) : (
        <Typography size="sm" uppercase testID={ids.itemsSavedText} style={styles.text}>
          {t('wishlist.savedItemsLabelTitle', { items: padDoubleDigit(numberItemsInWishlist) })}
        </Typography>
      )}
      <BarButton
        title={t(isEditing ? 'wishlist.doneButtonTitle' : 'wishlist.editButtonTitle')}
        onPress={onEditClick}
        testID={isEditing ? ids.doneButton : ids.editButton}
      />
    </View>
  );
}

/**
 * `text` has the same side padding as a BarButton, so the left edge stays in line when one
 * replaces the other.
 */
const styles = createStyles({
  bar: {
    height: '$unit * 8',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  text: { paddingHorizontal: '$containerPadding' },
});
