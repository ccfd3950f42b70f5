import { View } from 'react-native';

import { createStyles } from '../createStyles';
import { SectionHeader, type SectionHeaderProps } from '../headers/SectionHeader';
import { ProductsCarousel, type ProductsCarouselProps } from './ProductsCarousel';

type ProductsWidgetProps = {
  testID?: string;
  header: SectionHeaderProps;
  products: ProductsCarouselProps;
};

/** A carousel with a title above it. */
export function ProductsWidget({ testID, header, products }: ProductsWidgetProps) {
  return (
    <View testID={testID} style={styles.column}>
      <SectionHeader {...header} />
      <ProductsCarousel {...products} />
    </View>
  );
}

const styles = createStyles({ column: { gap: '$unit * 2' } });
