import { type StyleProp, type TextStyle, View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../createStyles';
import { Typography } from '../Typography';

export type PriceProps = {
  currentPrice?: string;
  /** Only if the current price is reduced. */
  regularPrice?: string;
  discountPercentage?: number;
  /** Applies to both prices, but not to the discount. */
  labelStyle?: StyleProp<TextStyle>;
  size?: 'sm' | 'md';
  /** The test id of the current price. */
  testID?: string;
};

/** Shows the current price, the regular price and the discount. */
export function Price({
  currentPrice,
  regularPrice,
  discountPercentage,
  labelStyle,
  size = 'md',
  testID,
}: PriceProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <Typography size={size} testID={testID} style={[styles.current, styles[size], labelStyle]}>
        {currentPrice}
      </Typography>
      {regularPrice ? (
        <Typography size={size} style={[styles.regular, styles[size], labelStyle]}>
          {regularPrice}
        </Typography>
      ) : null}
      {discountPercentage ? (
        <Typography size={size} style={styles.discount}>
          {t('productInfo.labelDiscount', { value: discountPercentage })}
        </Typography>
      ) : null}
    </View>
  );
}

const styles = createStyles({
  // In a narrow tile, long prices don't fit into one line.
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  sm: { marginRight: '$unit' },
  md: { marginRight: '$unit * 3' },
  current: { color: '$textColorPrimary' },
  regular: { color: '$textColorSecondary', textDecorationLine: 'line-through' },
  discount: { color: '$textColorSale' },
});
