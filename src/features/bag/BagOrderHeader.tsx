/*
 * Draws the headings in columns of 3, 6 and 3, the same sizes that `BagProductTile` uses, so that
 * they line up with the image, the texts and the prices. A change to the sizes in one place needs
 * the same change in the other.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { padSingleDigit } from '../../base/numbers';
import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { GridColumn } from '../../ui/layout/GridColumn';
import { GridRow } from '../../ui/layout/GridRow';
import { appTestIDs } from '../../ui/testIDs';
import { Typography } from '../../ui/Typography';

type BagOrderHeaderProps = {
  count: number;
  /**
   * When false, the price column stays but is empty, so the other two headings keep their places.
   */
  displayPrices?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The column headings above a list of pieces. */
export function BagOrderHeader({ count, displayPrices = true, style }: BagOrderHeaderProps) {
  const { t } = useTranslation();
  const { itemHeading, descriptionHeading, priceHeading } = appTestIDs.ShoppingBag;
  return (
    <GridRow style={style}>
      <GridColumn size={3}>
        <Typography size="sm" uppercase testID={itemHeading}>
          {t('bag.itemNumberLabel', { items: padSingleDigit(count) })}
        </Typography>
      </GridColumn>
      <GridColumn size={6}>
        <Typography size="sm" uppercase testID={descriptionHeading}>
          {t('bag.descriptionLabel')}
        </Typography>
      </GridColumn>
      <GridColumn size={3} style={styles.price}>
        {displayPrices ? (
          <Typography size="sm" uppercase testID={priceHeading}>
            {t('bag.priceLabel')}
          </Typography>
        ) : null}
      </GridColumn>
    </GridRow>
  );
}

/**
 * Right-aligned like the `prices` column of the tile, so that the heading ends where the amounts
 * end.
 */
const styles = createStyles({ price: { alignItems: 'flex-end' } });
