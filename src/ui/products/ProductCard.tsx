import { View } from 'react-native';

import { createStyles } from '../createStyles';
import { LoadingTransitionView } from '../feedback/LoadingTransitionView';
import { styleVariables } from '../styleVariables';
import { Touchable } from '../Touchable';
import { EProductImageSize, type ImageSize } from './cardSizes';
import { ProductImage, type ProductImageProps } from './ProductImage';
import { type ProductCardInfo, ProductInfo } from './ProductInfo';
import { useProductImageSize } from './useProductImageSize';

/** Beside the picture, on each side. */
const GAP = styleVariables.$unit;

export type ProductCardProps = Omit<ProductImageProps, 'size' | 'contentContainerStyle'> & {
  info?: ProductCardInfo;
  size: EProductImageSize | ImageSize;
  /** What the cards of a row don't share among them of the window's width. */
  margins?: number;
  onPress?: () => void;
  withLoadingAnimation?: boolean;
};

const getAccessibilityLabel = (info?: ProductCardInfo): string =>
  info ? `${info.name ?? ''} ${info.designer ?? ''}` : '';

/** A product in a carousel. It knows its size before anything is drawn, so nothing ever moves. */
export function ProductCard({
  info,
  size,
  margins,
  onPress,
  loading = false,
  withLoadingAnimation = false,
  testID = 'productCardTestID',
  ...imageProps
}: ProductCardProps) {
  const imageSize = useProductImageSize(size, GAP, margins);
  const maxWidth = imageSize.width + GAP * 2;
  const lineSize = typeof size === 'object' ? EProductImageSize.L : size;

  return (
    <Touchable
      accessibilityLabel={getAccessibilityLabel(info)}
      aria-hidden={loading}
      activeOpacity={0.8}
      disabled={loading}
      onPress={onPress}
      testID={testID}
    >
      <LoadingTransitionView loading={loading} withLoadingAnimation={withLoadingAnimation}>
        {(shown) => (
          <View style={[cardStyles.column, { maxWidth }]}>
            {shown.loading ? (
              <ProductImage loading size={{ width: maxWidth, height: imageSize.height }} />
            ) : (
              <ProductImage
                {...imageProps}
                size={imageSize}
                contentContainerStyle={[styles.image, info?.disabled && styles.disabled]}
              />
            )}
            {size === EProductImageSize.XS ? null : shown.loading ? (
              <ProductInfo loading size={lineSize} testID={info?.testID} />
            ) : info ? (
              <ProductInfo {...info} />
            ) : null}
          </View>
        )}
      </LoadingTransitionView>
    </Touchable>
  );
}

/** Shared with the cell that ends a carousel. */
export const cardStyles = createStyles({
  column: {
    flexGrow: 1,
    alignItems: 'stretch',
    gap: '$unit * 2',
    backgroundColor: '$backgroundColorDefault',
  },
});

const styles = createStyles({
  image: { paddingHorizontal: '$unit' },
  disabled: { opacity: 0.5 },
});
