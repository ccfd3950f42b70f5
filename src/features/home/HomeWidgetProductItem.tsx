import { Component } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { EDataSource } from '../../base/enums';
import { parseAppSyncPrice } from '../../data/prices/parseAppSyncPrice';
import { parseProductDescription } from '../../data/products/parseProductDescription';
import type { Texts } from '../../i18n/localeSetup';
import { useTranslation } from '../../i18n/useTranslation';
import { openProduct } from '../../navigation/openProduct';
import { useSalesInfo } from '../../state/salesInfo';
import { accessibilityLabels } from '../../ui/accessibilityLabels';
import type { EImageVariant } from '../../ui/images/imageVariants';
import { ProductTile } from '../../ui/products/ProductTile';
import { TouchableRow } from '../../ui/TouchableRow';
import { reportPicture } from './firstPicture';
import type { HomeProduct } from './homeProduct';
import { parseProductTileContent } from './productTileContent';

type HomeWidgetProductItemProps = {
  product: HomeProduct;
  /** Shows designer, name, size and remaining stock, as in the wishlist. */
  fullDetail?: boolean;
  /** Shows only the picture. */
  hideDetail?: boolean;
  imageVariant: EImageVariant;
  width: number;
  style?: StyleProp<ViewStyle>;
  productTestID?: string;
  widgetIndex?: number;
  productIndex: number;
  onPress?: (product: HomeProduct, productIndex: number) => void;
  /** Disables the tile and hides it from screen readers. The customer presses a checkbox over it instead. */
  disablePress?: boolean;
};

type ItemProps = HomeWidgetProductItemProps & {
  texts: Texts;
  allowDiscount: boolean;
};

/** Everything visible in a tile that can change while the tile is shown. */
const getLook = ({
  product: { name, price, isSale, size, isNotAvailable },
  width,
  disablePress,
  texts,
}: ItemProps) => [
  // After a change of the language, the new name arrives later than `texts.language`.
  name,
  price.fullFormatRegular,
  price.fullFormatSale,
  isSale,
  isNotAvailable,
  size?.displaySizeName,
  size?.isOutOfStock,
  size?.isLowStock,
  size?.stock,
  width,
  disablePress,
  texts.language,
];

/**
 * A class, because it needs `shouldComponentUpdate`. The home page has hundreds of tiles, and each renders
 * again only if something visible has changed. A press still reads the newest props.
 */
class ProductItem extends Component<ItemProps> {
  override shouldComponentUpdate(next: ItemProps) {
    const drawn = getLook(this.props);
    return getLook(next).some((value, place) => value !== drawn[place]);
  }

  handlePress = () => {
    const { product, productIndex, onPress, texts, allowDiscount } = this.props;
    onPress?.(product, productIndex);
    openProduct({
      product: parseProductDescription({
        product,
        dataSource: EDataSource.APPSYNC,
        language: texts.language,
        allowDiscount,
      }),
      id: String(product.id),
      dataSource: EDataSource.APPSYNC,
    });
  };

  override render() {
    const { product, fullDetail, hideDetail, imageVariant, width, style, texts } = this.props;
    const { productTestID, widgetIndex, disablePress } = this.props;
    const { price: prices, isPrivateSale, isSale } = product;
    const price = parseAppSyncPrice({ price: prices, isPrivateSale, isSale });
    const content = parseProductTileContent(product, fullDetail ?? false, texts.t);
    return (
      <TouchableRow
        accessibilityLabel={accessibilityLabels.productGridItem(
          product.name,
          price.currentPrice,
          price.regularPrice,
        )}
        accessibilityDetails={[product.brand?.name, content.subtitle, content.caption]}
        aria-hidden={disablePress}
        disabled={disablePress}
        onPress={this.handlePress}
        style={style}
        testID={productTestID}
      >
        <ProductTile
          {...content}
          disabled={product.isNotAvailable || product.size?.isOutOfStock}
          hideDetail={hideDetail}
          image={product.images[0]}
          imageVariant={imageVariant}
          price={price}
          widgetIndex={widgetIndex}
          onImageLoadEnded={reportPicture}
          width={width}
        />
      </TouchableRow>
    );
  }
}

/** The tile of a product in a row of the home page or in the wishlist. */
export const HomeWidgetProductItem = (props: HomeWidgetProductItemProps) => {
  const { salesOrPrivateSalesEnabled } = useSalesInfo();
  return (
    <ProductItem
      {...props}
      texts={useTranslation()}
      allowDiscount={salesOrPrivateSalesEnabled === true}
    />
  );
};
