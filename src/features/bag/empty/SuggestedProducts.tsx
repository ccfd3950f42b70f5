import { View } from 'react-native';

import type { ProductSummary } from '../../../data/products/productSummary';
import { useTranslation } from '../../../i18n/useTranslation';
import { Referer } from '../../../ui/images/imageUrl';
import { EImageVariant } from '../../../ui/images/imageVariants';
import { useParametrizedImage } from '../../../ui/images/useParametrizedImage';
import { EProductImageSize } from '../../../ui/products/cardSizes';
import type { ProductCardInfo } from '../../../ui/products/ProductInfo';
import { ProductsWidget } from '../../../ui/products/ProductsWidget';

/** The props that all widgets of the empty bag share. */
export type SuggestionWidgetProps = {
  /** `index` is the position of the card, from 0. */
  onProductCardPress?: (product: ProductSummary, index: number) => void;
  /** Shows the loading state, even if the widget has products already. */
  loading?: boolean;
  /** The test id of the outermost view. */
  testID?: string;
};

type SuggestedProduct = { product: ProductSummary; info: ProductCardInfo };

type SuggestedProductsProps = SuggestionWidgetProps & {
  headerText: string;
  /** Opens the whole list. */
  onEndButtonPress?: () => void;
  suggestions: readonly SuggestedProduct[];
  testIDs: { widget: string; header: string; card: string };
};

/** A row of products under a title. Renders nothing if there are no products. */
export function SuggestedProducts({
  onProductCardPress,
  loading = false,
  testID,
  headerText,
  onEndButtonPress,
  suggestions,
  testIDs,
}: SuggestedProductsProps) {
  const { t } = useTranslation();
  const { parametrizeImageSource } = useParametrizedImage();
  if (!loading && suggestions.length === 0) return null;

  const cards = suggestions.map(({ product, info }, index) => ({
    source: {
      uri: parametrizeImageSource(product.images[0], EImageVariant.WISHLIST_PRODUCT_CARD),
      headers: { Referer },
    },
    info,
    onPress: () => onProductCardPress?.(product, index),
    testID: testIDs.card,
  }));
  return (
    <View testID={testID}>
      <ProductsWidget
        testID={testIDs.widget}
        header={{
          size: 'sm',
          testID: testIDs.header,
          headerText,
          endButton: onEndButtonPress && {
            text: t('wishlistWidget.viewAll'),
            onPress: onEndButtonPress,
          },
          loading,
        }}
        products={{ size: EProductImageSize.L, data: cards, loading, withLoadingAnimation: true }}
      />
    </View>
  );
}
