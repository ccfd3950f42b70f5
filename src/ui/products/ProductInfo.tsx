import { type StyleProp, View, type ViewStyle } from 'react-native';

import { createStyles } from '../createStyles';
import { Skeleton } from '../feedback/Skeleton';
import { styleVariables } from '../styleVariables';
import { Typography } from '../Typography';
import { type EProductImageSize, getSkeletonLineSize } from './cardSizes';
import { Price, type PriceProps } from './Price';

export type ProductCardInfo = {
  designer?: string;
  name?: string;
  /** The whole text, such as "Size M". */
  size?: string;
  price?: Pick<PriceProps, 'currentPrice' | 'regularPrice'>;
  /** A line under the price. */
  info?: string;
  /** Shows all texts in grey, except `info`. */
  disabled?: boolean;
  testID?: string;
};

type ProductInfoProps =
  | (ProductCardInfo & {
      loading?: false;
      nameTestID?: string;
      priceTestID?: string;
      style?: StyleProp<ViewStyle>;
    })
  | { loading: true; size: EProductImageSize; testID?: string };

const LINE_HEIGHT = styleVariables.$unit * 2;

/** The texts of a tile or card. While loading: grey lines, as many as fit the card's size. */
export function ProductInfo(props: ProductInfoProps) {
  if (props.loading) {
    return (
      <View testID={props.testID} style={styles.lines}>
        {getSkeletonLineSize(props.size).map((width, line) => (
          <Skeleton key={line} width={width} height={LINE_HEIGHT} />
        ))}
      </View>
    );
  }

  const { designer, name, size, price, info, disabled = false } = props;
  const textStyle = disabled ? styles.secondary : styles.primary;
  return (
    <View testID={props.testID} style={[styles.texts, props.style]}>
      {designer ? (
        <Typography size="sm" uppercase={Boolean(name)} numberOfLines={2} style={textStyle}>
          {designer}
        </Typography>
      ) : null}
      {name ? (
        <Typography size="sm" numberOfLines={2} style={textStyle} testID={props.nameTestID}>
          {name}
        </Typography>
      ) : null}
      {size ? (
        <Typography size="sm" numberOfLines={2} style={textStyle}>
          {size}
        </Typography>
      ) : null}
      {price ? (
        <Price
          size="sm"
          currentPrice={price.currentPrice}
          regularPrice={price.regularPrice}
          labelStyle={disabled && styles.secondary}
          testID={props.priceTestID}
        />
      ) : null}
      {info ? (
        <Typography
          size="sm"
          uppercase
          numberOfLines={2}
          style={disabled ? styles.primary : styles.secondary}
        >
          {info}
        </Typography>
      ) : null}
    </View>
  );
}

const styles = createStyles({
  texts: { alignItems: 'stretch' },
  lines: { gap: 1 },
  primary: { color: '$textColorPrimary' },
  secondary: { color: '$textColorSecondary' },
});
