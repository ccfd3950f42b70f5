import { type ComponentProps, useEffect } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { useStableFunction } from '../../../base/useStableFunction';
import type { ProductSummary } from '../../../data/products/productSummary';
import { createStyles } from '../../../ui/createStyles';
import type { EImageVariant } from '../../../ui/images/imageVariants';
import { ProductGridItem } from '../../../ui/products/ProductGridItem';
import type { ProductGridItemPress } from '../../../ui/products/useProductGridItem';
import { styleVariables } from '../../../ui/styleVariables';
import { reanimatedEasings, timings } from '../../../ui/timings';
import { useFirstImages, useProductGrid } from '../useProductGrid';
import { RecycledGrid } from './RecycledGrid';

const { $unit } = styleVariables;

type ProductListingGridProps = Pick<
  ComponentProps<typeof RecycledGrid>,
  'listRef' | 'offset' | 'onScroll' | 'header' | 'headerHeight' | 'footer' | 'onEndReached'
> & {
  products: readonly ProductSummary[];
  /** A new key means another list, which starts at its top. */
  listKey: string;
  isTwoColumnEnabled: boolean;
  productsIsLoading: boolean;
  onPressProduct: ProductGridItemPress;
  onVisibleImagesLoadEnded: () => void;
};

/** The products of a listing in two or three columns. */
export function ProductListingGrid({
  products,
  listKey,
  isTwoColumnEnabled,
  productsIsLoading,
  onPressProduct,
  onVisibleImagesLoadEnded,
  ...list
}: ProductListingGridProps) {
  const { numColumns, imageVariant, tileWidth, itemHeight } = useProductGrid(isTwoColumnEnabled);
  const { onImageLoadEnded } = useFirstImages({
    isTwoColumnEnabled,
    productsIsLoading,
    numberOfProducts: products.length,
    onVisibleImagesLoadEnded,
  });

  // Always the same function, so that a new page doesn't render the earlier products again.
  const handlePress = useStableFunction(onPressProduct);

  const entrance = useSharedValue(0);
  useEffect(() => {
    const motion = { duration: timings.time200, easing: reanimatedEasings.easeOut };
    entrance.set(withTiming(1, motion));
  }, [entrance]);
  const entranceStyle = useAnimatedStyle(() => ({
    opacity: entrance.get(),
    transform: [{ translateY: (1 - entrance.get()) * $unit }],
  }));

  const renderCell = (index: number) => {
    const product = products[index];
    return (
      product && (
        <ProductCell
          product={product}
          index={index}
          imageVariant={imageVariant}
          width={tileWidth}
          isWide={isTwoColumnEnabled}
          onPress={handlePress}
          onImageLoadEnded={onImageLoadEnded}
        />
      )
    );
  };

  return (
    <Animated.View style={[styles.grid, entranceStyle]}>
      <RecycledGrid
        {...list}
        key={`${numColumns} ${listKey}`}
        numColumns={numColumns}
        count={products.length}
        cellHeight={itemHeight}
        marginBottom={$unit * 12}
        renderCell={renderCell}
      />
    </Animated.View>
  );
}

type ProductCellProps = {
  product: ProductSummary;
  index: number;
  imageVariant: EImageVariant;
  width: number;
  isWide: boolean;
  onPress: ProductGridItemPress;
  onImageLoadEnded: (index: number) => void;
};

function ProductCell({
  product,
  index,
  imageVariant,
  width,
  isWide,
  onPress,
  onImageLoadEnded,
}: ProductCellProps) {
  return (
    <ProductGridItem
      id={String(product.id)}
      index={index}
      sku={product.productCode}
      brandName={product.brandName ?? ''}
      productName={isWide ? product.name : undefined}
      spokenName={product.name}
      price={product.price}
      image={product.images[0] ?? ''}
      imageVariant={imageVariant}
      width={width}
      onPress={onPress}
      onImageLoadEnded={() => onImageLoadEnded(index)}
      style={styles.cell}
      detailStyle={isWide && styles.wideDetail}
    />
  );
}

const styles = createStyles({
  grid: { flex: 1 },
  cell: { height: '100%', paddingHorizontal: '$gridGutterHalf' },
  wideDetail: { paddingRight: '$unit' },
});
