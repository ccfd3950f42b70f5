/*
 * Renders one tile of the wishlist: the product card with an action button below it. Whether the
 * piece can be bought decides both what the button says and what it asks the parent to do. While
 * editing, a checkbox lies over the card and takes the taps that would otherwise open the product,
 * and the action button is out of use. The tile keeps no state of its own: the tick comes in as a
 * prop, and changes go out through the callbacks.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { absoluteFill, createStyles } from '../../../ui/createStyles';
import { Checkbox } from '../../../ui/forms/Checkbox';
import { EImageVariant } from '../../../ui/images/imageVariants';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';
import { canBeBought, type LineItem } from '../../bag/lineItems';
import { HomeWidgetProductItem } from '../../home/HomeWidgetProductItem';

type WishlistGridItemProps = {
  item: LineItem;
  index: number;
  /**
   * Sets the width of the tile and of the card in it. The margins in `style` are not included.
   */
  width: number;
  isEditing: boolean;
  isSelected: boolean;
  /**
   * `isTicked` is the state the customer wants, not the one the tile had before.
   */
  onSelect: (isTicked: boolean, item: LineItem) => void;
  /**
   * True asks to remove the piece, false to move it to the bag. The tile passes on the value its
   * label was chosen by, so what happens matches what the customer read.
   */
  onPressAction: (cannotMove: boolean, item: LineItem) => void;
  style?: StyleProp<ViewStyle>;
};

/** A piece on the wishlist with a button to move or remove it, or with a checkbox while editing. */
export function WishlistGridItem({
  item,
  index,
  width,
  isEditing,
  isSelected,
  onSelect,
  onPressAction,
  style,
}: WishlistGridItemProps) {
  const { t } = useTranslation();
  const ids = appTestIDs.Wishlist;
  const { id, code, name, gender, brand, category } = item;
  // A sold-out size, for example, can't be bought, so its button offers removal instead of a move.
  const cannotMove = !canBeBought(item);
  // Screen readers get this name with the checkbox and the button. Otherwise the controls of
  // different tiles would sound the same.
  const fullName = `${brand?.name ?? ''} ${name}`;
  // Without a number, the text ends with a space, which would be underlined.
  const action = t(cannotMove ? 'wishlist.removeTitle' : 'wishlist.moveToBagTitle', {
    items: '',
  }).trim();

  // The inner View limits the checkbox, which fills its parent, to the card, so it doesn't cover
  // the action button. The checkbox comes after the card in order to lie on top of it. For the
  // action button, transparency alone isn't enough while editing: it also has to be disabled and
  // hidden from screen readers, or it could still be pressed unseen.
  return (
    <View style={[{ width }, styles.item, style]}>
      <View>
        <HomeWidgetProductItem
          product={item}
          productIndex={index}
          fullDetail
          imageVariant={EImageVariant.WISHLIST_PRODUCT_CARD}
          width={width}
          disablePress={isEditing}
          onPress={() =>
            logAppEvent(EventType.WishlistToProductDetailsPageClicked, {
              gender,
              brandId: brand?.id,
              categoryId: category?.id,
              productCode: code,
              name,
            })
          }
          productTestID={ids.product(index)}
        />
        {isEditing ? (
          <Checkbox
            accessibilityLabel={fullName}
            checked={isSelected}
            onChange={(isTicked) => onSelect(isTicked, item)}
            // The checkbox already covers the whole picture. A larger touch area would overlap the next
            // picture.
            hitSlop={0}
            testID={ids.selectProduct(id)}
            style={styles.checkbox}
          />
        ) : null}
      </View>
      <Touchable
        accessibilityLabel={`${action}, ${fullName}`}
        disabled={isEditing}
        aria-hidden={isEditing}
        hitSlop={ACTION_MARGIN}
        onPress={() => onPressAction(cannotMove, item)}
        testID={cannotMove ? ids.removeItemBannerText(id) : ids.moveToBagBannerText(id)}
        style={[styles.action, isEditing && styles.hidden]}
      >
        <Typography size="sm" uppercase underline>
          {action}
        </Typography>
      </Touchable>
    </View>
  );
}

/** Extends the button's touch area down to the next row. */
const ACTION_MARGIN = { right: 5, bottom: 17 };

/**
 * `hidden` only makes the button transparent. It still takes up its space, so the rows don't jump
 * when editing starts or ends.
 */
const styles = createStyles({
  item: { marginBottom: '$unit * 4' },
  checkbox: { ...absoluteFill, padding: '$unit' },
  action: { alignSelf: 'flex-start', paddingVertical: '$unit * 1.5' },
  hidden: { opacity: 0 },
});
