/*
 * Chooses between three forms of the buying area and keeps no state: the caller passes in flags
 * and handlers. The checks run in order, so a product that is both unavailable and out of stock
 * shows the unavailable text. Only if neither applies do the bag and wishlist buttons share a row.
 */
import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { Button } from '../../../ui/Button';
import { createStyles } from '../../../ui/createStyles';
import { appTestIDs } from '../../../ui/testIDs';

const testIDs = appTestIDs.PDP;

type BuyButtonsProps = {
  isUnavailable: boolean;
  isOutOfStock: boolean;
  isCartLoading: boolean;
  isWishlistLoading: boolean;
  onPressAddToBag: () => void;
  onPressAddToWishlist: () => void;
};

/**
 * The buttons to add a product to the bag or the wishlist. If it can't be bought, one disabled button says
 * why.
 */
export function BuyButtons({
  isUnavailable,
  isOutOfStock,
  isCartLoading,
  isWishlistLoading,
  onPressAddToBag,
  onPressAddToWishlist,
}: BuyButtonsProps) {
  const { t } = useTranslation();
  if (isUnavailable) {
    return <Button disabled title={t('productDescription.unavailableItemButtonTitle')} />;
  }
  if (isOutOfStock) {
    return (
      <Button
        disabled
        title={t('productDescription.soldOutItemButtonTitle')}
        testID={testIDs.soldoutItemButton}
      />
    );
  }
  // While its loading flag is true, a button loses its handler and press style instead of being
  // disabled, so another tap does nothing. The title changes, but the accessibility label stays
  // the same. The flags are independent: with only isCartLoading true, the wishlist button still
  // works.
  return (
    <View style={styles.row}>
      <Button
        title={t(
          isCartLoading
            ? 'productDescription.addingToBagButtonTitle'
            : 'productDescription.addToBagButtonTitle',
        )}
        accessibilityLabel={t('productDescription.addToBagButtonTitle')}
        onPress={isCartLoading ? undefined : onPressAddToBag}
        removePressStyle={isCartLoading}
        testID={testIDs.addToBagButton}
        style={styles.button}
      />
      <Button
        variant="secondary"
        title={t(
          isWishlistLoading
            ? 'productDescription.addingToWishlistButtonTitle'
            : 'productDescription.addToWishlistButtonTitle',
        )}
        accessibilityLabel={t('productDescription.addToWishlistButtonTitle')}
        onPress={isWishlistLoading ? undefined : onPressAddToWishlist}
        removePressStyle={isWishlistLoading}
        testID={testIDs.addToWishlistButton}
        style={styles.button}
      />
    </View>
  );
}

/**
 * Both buttons get equal shares of the row, however long their titles are.
 */
const styles = createStyles({
  row: { flexDirection: 'row', columnGap: '$unit' },
  button: { flex: 1 },
});
