import { memo } from 'react';
import { FlatList, View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { createStyles } from '../../../ui/createStyles';
import { getTileImageHeight } from '../../../ui/products/ProductTile';
import { toColumns } from '../../../ui/products/toColumns';
import { styleVariables } from '../../../ui/styleVariables';
import { styles as typography } from '../../../ui/Typography';
import type { HomeProduct } from '../homeProduct';
import { HomeWidgetProductItem } from '../HomeWidgetProductItem';
import { getHomeWidgetProductImageVariant } from './homeWidgetLayouts';
import {
  calculateMultirowProductListHeightAndMargin,
  determineProductListRowsAndWishlist,
  parseItemDimensions,
} from './productRowLayout';

export type HomeWidgetProductListProps = {
  products: readonly HomeProduct[];
  variant: string | null;
  widgetIndex: number;
  widgetId: string;
  /** While the row is far from the screen, it only renders an empty space of the same height. */
  isNear: boolean;
};

/** The height of a name and a price that take one line each. */
const TEXT_HEIGHT = styleVariables.$unit + 2 * typography.sm.lineHeight;

const keyOf = ({ id, size }: HomeProduct, index: number) => `${id}-${size?.sku ?? ''}-${index}`;

/** A row of products to swipe through, or two or three rows of pictures. */
export const HomeWidgetProductList = memo(function HomeWidgetProductList({
  products,
  variant,
  widgetIndex,
  widgetId,
  isNear,
}: HomeWidgetProductListProps) {
  const { width: windowWidth } = useSafeAreaFrame();
  const { isTwoRows, isThreeRows, isMultirow, isWishlist } =
    determineProductListRowsAndWishlist(variant);
  const { width, height } = parseItemDimensions(windowWidth, variant);
  const rows = isThreeRows ? 3 : isTwoRows ? 2 : 1;
  const box = isMultirow && calculateMultirowProductListHeightAndMargin(isTwoRows, height);
  const stride = width + styleVariables.$unit;

  const reportPress = ({ code }: HomeProduct, productIndex: number) =>
    void logAppEvent(EventType.HomeWidgetProductDetailsPageClicked, {
      widgetPosition: widgetIndex,
      widgetId,
      productPosition: productIndex,
      productCode: code,
    });

  const imageVariant = getHomeWidgetProductImageVariant(variant);
  if (!isNear) {
    const tileHeight = getTileImageHeight(width, imageVariant) + TEXT_HEIGHT;
    return <View style={{ height: box ? box.height - box.extraMargin : tileHeight }} />;
  }

  return (
    <FlatList
      horizontal
      accessible={false}
      data={toColumns(products, rows)}
      renderItem={({ item: column, index: position }) => (
        <View>
          {column.map((product, row) => {
            const productIndex = position * rows + row;
            return (
              <HomeWidgetProductItem
                key={keyOf(product, productIndex)}
                product={product}
                productIndex={productIndex}
                widgetIndex={widgetIndex}
                hideDetail={isMultirow}
                fullDetail={isWishlist}
                imageVariant={imageVariant}
                width={width}
                onPress={reportPress}
                style={[styles.item, isMultirow && styles.stacked]}
              />
            );
          })}
        </View>
      )}
      keyExtractor={(column, position) =>
        column.map((product, row) => keyOf(product, position * rows + row)).join()
      }
      getItemLayout={(_data, index) => ({ index, length: stride, offset: stride * index })}
      initialNumToRender={5}
      // A page has hundreds of pictures, so each row loads only those that are one swipe away.
      windowSize={3}
      removeClippedSubviews
      showsHorizontalScrollIndicator={false}
      style={box && [styles.box, { height: box.height, marginBottom: -box.extraMargin }]}
      contentContainerStyle={styles.content}
    />
  );
});

const styles = createStyles({
  content: { paddingLeft: '$containerPadding', paddingRight: '$containerPadding - $unit' },
  box: { paddingLeft: '$unit' },
  item: { marginRight: '$unit' },
  stacked: { marginBottom: '$unit * 2' },
});
