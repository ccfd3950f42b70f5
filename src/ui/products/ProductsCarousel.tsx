import { Fragment, type ReactNode } from 'react';
import { FlatList, type FlatListProps, View } from 'react-native';

import { createStyles } from '../createStyles';
import {
  calculateMultirowProductListHeight,
  EProductImageSize,
  getNumberItemsVisible,
} from './cardSizes';
import { GAP_COLUMN, GAP_ROW, getWidthOutsideCards } from './carouselLayout';
import { ProductCard, type ProductCardProps } from './ProductCard';
import { toColumns } from './toColumns';
import { useProductImageSize } from './useProductImageSize';
import { ViewAllComponent } from './ViewAllComponent';

export type ProductCardItem = Pick<ProductCardProps, 'source' | 'info' | 'onPress' | 'testID'>;

/** The cards of one column: one card for each row of the carousel. */
type Column = readonly ProductCardItem[];

type ListProps = FlatListProps<Column>;

export type ProductsCarouselProps = Omit<
  ListProps,
  'data' | 'renderItem' | 'horizontal' | 'contentContainerStyle' | 'ListFooterComponent'
> & {
  /** Any size but `C2` and `C3`, which are for grids. */
  size: EProductImageSize;
  data?: readonly ProductCardItem[];
  loading?: boolean;
  withLoadingAnimation?: boolean;
  onViewAllPress?: () => void;
  /** The number of rows. Only the size `XS` can have several. */
  numbRows?: number;
  /** Renders an item in a different way. If it returns nothing, the item is rendered as a card. */
  renderItem?: (entry: {
    item: ProductCardItem & Pick<ProductCardProps, 'size' | 'margins' | 'loading'>;
  }) => ReactNode;
};

/** A row of cards to swipe through. The last visible card is cut in half, to show that there are more. */
export function ProductsCarousel({
  size,
  data = [],
  loading = false,
  withLoadingAnimation = false,
  onViewAllPress,
  numbRows = 1,
  renderItem,
  ...listProps
}: ProductsCarouselProps) {
  const margins = getWidthOutsideCards(size);
  const imageSize = useProductImageSize(size, GAP_COLUMN, margins);
  const isSmallest = size === EProductImageSize.XS;
  const isCollage = isSmallest && numbRows > 1;
  const cards = loading
    ? Array.from({ length: Math.ceil(getNumberItemsVisible(size)) }, (): ProductCardItem => ({}))
    : data;
  const rows = isCollage ? numbRows : 1;
  const collageStyle = isCollage && {
    height: calculateMultirowProductListHeight(rows, imageSize.height, GAP_ROW),
  };

  const renderCard = (item: ProductCardItem) => (
    <ProductCard
      {...item}
      size={size}
      margins={margins}
      loading={loading}
      withLoadingAnimation={withLoadingAnimation}
    />
  );
  const renderEntry = (item: ProductCardItem) =>
    (!loading && renderItem?.({ item: { ...item, size, margins, loading } })) || renderCard(item);

  return (
    <FlatList
      {...listProps}
      horizontal
      bounces
      showsHorizontalScrollIndicator={false}
      data={toColumns(cards, rows)}
      renderItem={({ item: column }) => (
        <View style={[styles.column, collageStyle]}>
          {column.map((item, row) => (
            <Fragment key={row}>{renderEntry(item)}</Fragment>
          ))}
        </View>
      )}
      contentContainerStyle={styles.row}
      ListFooterComponent={
        onViewAllPress && !loading && !isSmallest ? (
          <ViewAllComponent size={size} onViewAllPress={onViewAllPress} />
        ) : null
      }
    />
  );
}

const styles = createStyles({
  row: { paddingHorizontal: '$containerPadding', columnGap: '$unit' },
  column: { rowGap: '$unit * 2' },
});
