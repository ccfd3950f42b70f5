import { View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import type { ProductSummary } from '../../../data/products/productSummary';
import { useTranslation } from '../../../i18n/useTranslation';
import { absoluteFill, createStyles } from '../../../ui/createStyles';
import { useInitialFocusTitle } from '../../../ui/initialFocus';
import { Pill } from '../../../ui/products/Pill';
import { Price } from '../../../ui/products/Price';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';

const testIDs = appTestIDs.PDP;

type ProductDescriptionsProps = {
  /** The index of the shown product in the carousel. */
  animatedCarouselIndex: SharedValue<number>;
  products: readonly ProductSummary[];
  /** The index of `products[0]` in the carousel. */
  firstIndex: number;
  /** The product whose page this is. It has more complete data than the same product in `products`. */
  shown: ProductSummary;
  /** Called with the visible product. The rest of the page may still show another one. */
  onPressBrand: (product: ProductSummary) => void;
};

/**
 * Renders brand, name and price of all products in the carousel, but only one product is visible. So a swipe
 * needs no render.
 */
export function ProductDescriptions({
  animatedCarouselIndex,
  products,
  firstIndex,
  shown,
  onPressBrand,
}: ProductDescriptionsProps) {
  return (
    <View style={styles.stack}>
      {products.map((product, index) => (
        <CarouselEntry
          key={index}
          animatedCarouselIndex={animatedCarouselIndex}
          index={firstIndex + index}
          product={product.id === shown.id ? shown : product}
          isShown={product.id === shown.id}
          onPressBrand={onPressBrand}
        />
      ))}
    </View>
  );
}

type CarouselEntryProps = Pick<
  ProductDescriptionsProps,
  'animatedCarouselIndex' | 'onPressBrand'
> & { index: number; product: ProductSummary; isShown: boolean };

function CarouselEntry({
  animatedCarouselIndex,
  index,
  product,
  isShown,
  onPressBrand,
}: CarouselEntryProps) {
  const { t } = useTranslation();
  const title = useInitialFocusTitle();
  const { brandName, name, fullPrice } = product;
  const style = useAnimatedStyle(() => {
    const isOnShow = animatedCarouselIndex.get() === index;
    return {
      opacity: isOnShow ? 1 : 0,
      // Without `display`, screen readers and keyboards would find the names of all products.
      display: isOnShow ? 'flex' : 'none',
    };
  });
  const idOf = (testID: string) => (isShown ? testID : undefined);
  return (
    <Animated.View style={[styles.entry, style]}>
      <Touchable
        accessibilityRole="link"
        onPress={() => onPressBrand(product)}
        hitSlop={BRAND_MARGIN}
        style={styles.brand}
      >
        <Typography uppercase underline numberOfLines={1} testID={idOf(testIDs.brandNameText)}>
          {brandName}
        </Typography>
      </Touchable>
      <View ref={isShown ? title : undefined} accessible role="heading" aria-label={name}>
        <Typography numberOfLines={2} testID={idOf(testIDs.productNameText)}>
          {name}
        </Typography>
      </View>
      <View style={styles.price}>
        <Price {...fullPrice} testID={idOf(testIDs.productPriceText)} />
        {fullPrice.isPrivateSale ? <Pill title={t('productDescription.privateSale')} /> : null}
      </View>
    </Animated.View>
  );
}

const BRAND_MARGIN = { top: 12.5, bottom: 12.5, left: 10, right: 10 };

const styles = createStyles({
  stack: { flex: 1 },
  entry: { ...absoluteFill },
  brand: { alignSelf: 'flex-start', zIndex: 1 },
  // On a narrow phone, the private sale label wraps to a line of its own.
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: '$unit * 2' },
});
