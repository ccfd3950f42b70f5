import { Component } from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';

import { createStyles } from '../createStyles';
import { CloudinaryImage } from '../images/CloudinaryImage';
import type { ImagePriority } from '../images/imageContract';
import { EImageVariant, imageRatios } from '../images/imageVariants';
import { styleVariables } from '../styleVariables';
import { appTestIDs } from '../testIDs';
import { type ProductCardInfo, ProductInfo } from './ProductInfo';

export type ProductTileProps = {
  /** The URL as the servers send it, with a placeholder for the size. */
  image?: string;
  imageVariant?: EImageVariant;
  heading?: string;
  title?: string;
  subtitle?: string;
  price?: ProductCardInfo['price'];
  /** A line under the price. A disabled tile shows the reason here, as its only black text. */
  caption?: string;
  disabled?: boolean;
  /** Shows only the image. */
  hideDetail?: boolean;
  widgetIndex?: number;
  /** In points. Without it, the tile measures itself, which costs a second render. */
  width?: number;
  style?: StyleProp<ViewStyle>;
  detailStyle?: StyleProp<ViewStyle>;
  onImageLoadEnded?: () => void;
};

type ProductTileState = { imageHeight: number };

/** The first images of a list load before the others, because the customer sees them at once. */
const createGetImagePriority =
  (count: number) =>
  (index?: number): ImagePriority =>
    index !== undefined && index < count ? 'high' : 'normal';

const getImagePriority = createGetImagePriority(4);

export const getTileImageHeight = (tileWidth: number, variant: EImageVariant): number =>
  Math.round((Math.round(tileWidth) - styleVariables.$unit * 2) * imageRatios[variant]);

/** A product in a row or grid. The height of its image follows from the tile's width. */
export class ProductTile extends Component<ProductTileProps, ProductTileState> {
  override state: ProductTileState = { imageHeight: 0 };

  handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { imageVariant = EImageVariant.MEDIUM_PRODUCT_CARD } = this.props;
    this.setState({ imageHeight: getTileImageHeight(nativeEvent.layout.width, imageVariant) });
  };

  override render() {
    const {
      image,
      imageVariant = EImageVariant.MEDIUM_PRODUCT_CARD,
      heading,
      title,
      subtitle,
      price,
      caption,
      disabled = false,
      hideDetail = false,
      widgetIndex,
      width,
      style,
      detailStyle,
      onImageLoadEnded,
    } = this.props;
    const imageHeight =
      width === undefined ? this.state.imageHeight : getTileImageHeight(width, imageVariant);
    const { productTileImage, productTileName, productTilePrice } = appTestIDs.ProductTile;

    return (
      <View
        onLayout={width === undefined ? this.handleLayout : undefined}
        style={[
          style,
          width === undefined
            ? { minHeight: imageHeight, opacity: imageHeight ? 1 : 0 }
            : { width },
        ]}
      >
        <CloudinaryImage
          imgSrc={image}
          variant={imageVariant}
          resizeMode="contain"
          priority={getImagePriority(widgetIndex)}
          onLoadEnd={onImageLoadEnded}
          style={[{ height: imageHeight }, disabled && styles.disabledImage]}
          testID={productTileImage(widgetIndex)}
        />
        {hideDetail ? null : (
          <ProductInfo
            designer={heading}
            name={title}
            size={subtitle}
            price={price}
            info={caption}
            disabled={disabled}
            nameTestID={productTileName(widgetIndex)}
            priceTestID={productTilePrice(widgetIndex)}
            style={[styles.detail, detailStyle]}
          />
        )}
      </View>
    );
  }
}

const styles = createStyles({
  detail: { marginTop: '$unit' },
  disabledImage: { opacity: '$disabledOpacity' },
});
