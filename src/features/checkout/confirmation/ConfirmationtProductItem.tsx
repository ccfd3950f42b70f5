import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { accessibilityLabels } from '../../../ui/accessibilityLabels';
import type { EImageVariant } from '../../../ui/images/imageVariants';
import { ProductTile } from '../../../ui/products/ProductTile';
import { joinDetails } from '../../../ui/TouchableRow';
import { type ConfirmedItem, parsePrice, parseProductTileContent } from './confirmedItem';

type ConfirmationtProductItemProps = {
  product: ConfirmedItem;
  fullPrice: string;
  imageVariant: EImageVariant;
  width: number;
  widgetIndex: number;
  productTestID?: string;
};

/** An ordered or returned item. Unlike other product tiles, it can't be pressed. */
export function ConfirmationtProductItem({
  product,
  fullPrice,
  imageVariant,
  width,
  widgetIndex,
  productTestID,
}: ConfirmationtProductItemProps) {
  const { t } = useTranslation();
  const price = parsePrice(product, fullPrice);
  const content = parseProductTileContent(product, true, t);
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={accessibilityLabels.productGridItem(
        product.name ?? '',
        price.currentPrice,
        price.regularPrice,
      )}
      aria-valuetext={joinDetails([content.heading, content.subtitle])}
      testID={productTestID}
    >
      <ProductTile
        {...content}
        image={product.imageUrl ?? undefined}
        imageVariant={imageVariant}
        price={price}
        widgetIndex={widgetIndex}
        width={width}
      />
    </View>
  );
}
