import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { DisplayPrice } from '../../data/prices/displayPrice';
import { accessibilityLabels } from '../accessibilityLabels';
import { EImageVariant } from '../images/imageVariants';
import { appTestIDs } from '../testIDs';
import { TouchableRow } from '../TouchableRow';
import { ProductTile, type ProductTileProps } from './ProductTile';
import { type ProductGridItemTarget, useProductGridItem } from './useProductGridItem';

type ProductGridItemProps = ProductGridItemTarget &
  Pick<ProductTileProps, 'width' | 'detailStyle' | 'onImageLoadEnded'> & {
    brandName: string;
    /** Shown under the brand. Without it, the tile shows only the brand. */
    productName?: string;
    /** The product's name for screen readers, if the tile shows only the brand. */
    spokenName?: string;
    image: string;
    imageVariant?: EImageVariant;
    price: Pick<DisplayPrice, 'currentPrice' | 'regularPrice'>;
    style?: StyleProp<ViewStyle>;
  };

/** A pressable product in a list. */
export const ProductGridItem = memo(function ProductGridItem({
  id,
  index,
  sku,
  onPress,
  brandName,
  productName,
  spokenName = productName,
  image,
  imageVariant = EImageVariant.MEDIUM_PRODUCT_CARD,
  price,
  width,
  style,
  detailStyle,
  onImageLoadEnded,
}: ProductGridItemProps) {
  const { onPressProduct } = useProductGridItem({ id, index, sku, onPress });
  const title = productName || brandName;
  return (
    <TouchableRow
      accessibilityLabel={accessibilityLabels.productGridItem(
        title,
        price.currentPrice,
        price.regularPrice,
      )}
      accessibilityDetails={[productName ? brandName : spokenName]}
      onPress={onPressProduct}
      testID={appTestIDs.PLP.productGridItem(index)}
      style={style}
    >
      <ProductTile
        heading={productName ? brandName : undefined}
        title={title}
        image={image}
        imageVariant={imageVariant}
        price={price}
        widgetIndex={index}
        width={width}
        onImageLoadEnded={onImageLoadEnded}
        detailStyle={detailStyle}
      />
    </TouchableRow>
  );
});
