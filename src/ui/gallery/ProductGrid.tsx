import { FlashList } from '@shopify/flash-list';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { createStyles } from '../createStyles';
import { getImageDimensions } from '../products/getImageDimensions';
import { ProductGridItem } from '../products/ProductGridItem';
import { sampleProducts } from './sampleProducts';

const COLUMNS = 3;
const products = sampleProducts(500);

/** As many products as a long visit scrolls through: the benchmark and our thumbs try it. */
export function ProductGrid() {
  const { width: windowWidth } = useSafeAreaFrame();
  const { width } = getImageDimensions({
    horizontalStack: false,
    visibleItems: COLUMNS,
    windowWidth,
  });
  return (
    <FlashList
      data={products}
      numColumns={COLUMNS}
      keyExtractor={({ id }) => id}
      contentContainerStyle={styles.list}
      renderItem={({ item, index }) => (
        <ProductGridItem {...item} index={index} width={width} style={styles.cell} />
      )}
    />
  );
}

const styles = createStyles({
  list: { paddingHorizontal: '$containerPadding' },
  cell: { marginBottom: '$unit * 4' },
});
