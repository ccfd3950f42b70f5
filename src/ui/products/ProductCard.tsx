import { View } from 'react-native';

import { createStyles } from '../createStyles';
import { LoadingTransitionView } from '../feedback/LoadingTransitionView';
import { styleVariables } from '../styleVariables';
import { Touchable } from '../Touchable';
import { EProductImageSize, type ImageSize } from './cardSizes';
import { ProductImage, type ProductImageProps } from './ProductImage';
import { type ProductCardInfo, ProductInfo } from './ProductInfo';
import { useProductImageSize } from './useProductImageSize';

/** The space on each side of the image. */
const GAP = styleVariables.$unit;

export type ProductCardProps = Omit<ProductImageProps, 'size' | 'contentContainerStyle'> & {
  info?: ProductCardInfo;
  size: EProductImageSize | ImageSize;
  /** The part of the window's width that isn't available to cards, such as the gaps between them. */
  margins?: number;
  onPress?: () => void;
  withLoadingAnimation?: boolean;
};

const getAccessibilityLabel = (info?: ProductCardInfo): string =>
  info ? `${info.name ?? ''} ${info.designer ?? ''}` : '';

/** A product in a carousel. Its size is known before the first render, so nothing moves later. */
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

/** The last cell of a carousel uses these styles, too. */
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
