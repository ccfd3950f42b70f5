import { useState } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedProps } from 'react-native-reanimated';

import type { ProductSummary } from '../../../data/products/productSummary';
import { useTranslation } from '../../../i18n/useTranslation';
import { HapticView } from '../../../platform/hapticView';
import { createStyles } from '../../../ui/createStyles';
import { CloudinaryImage } from '../../../ui/images/CloudinaryImage';
import { EImageVariant } from '../../../ui/images/imageVariants';
import { ScrollPriority } from '../../../ui/layout/ScrollPriority';
import { appTestIDs } from '../../../ui/testIDs';
import { timings } from '../../../ui/timings';
import { Touchable } from '../../../ui/Touchable';
import type { CarouselLayout } from './carouselLayout';
import { getSnapping } from './snapping';
import { type CarouselInput, useProductCarousel } from './useProductCarousel';

const AnimatedHapticView = Animated.createAnimatedComponent(HapticView);

/** How many products are rendered at first. Also the `windowSize`, which counts screen widths. */
const WINDOW = 13;

/** A strip of small pictures of similar products. The page shows the product in the middle of the strip. */
export function ProductCarousel(input: CarouselInput) {
  const { t } = useTranslation();
  const { products, initialIndex, animatedCarouselIndex } = input;
  const { layout, listRef, ...carousel } = useProductCarousel(input);
  const { width, height, padding } = layout;
  const snapping = getSnapping(width);
  const hapticProps = useAnimatedProps(() => ({ id: String(animatedCarouselIndex.get()) }));

  return (
    <View>
      <AnimatedHapticView
        id={String(initialIndex)}
        vibrationType="clockTick"
        animatedProps={hapticProps}
      />
      <ScrollPriority direction="horizontal">
        <Animated.FlatList
          ref={listRef}
          {...snapping.list}
          {...snapping.watchFinger(carousel.handleBeginDrag, carousel.handleEndDrag)}
          horizontal
          // The Tab key stops only once, at the whole list. Arrow keys move from product to product.
          tabIndex={0}
          role="group"
          accessibilityLabel={t('bag.itemNumberLabel', { items: products.length })}
          data={products}
          keyExtractor={({ id }, index) => `${id} ${index}`}
          renderItem={({ item, index }) => (
            <ProductCarouselItem
              product={item}
              index={index}
              layout={layout}
              style={snapping.itemStyle}
              onPress={carousel.handlePress}
              onLoadEnd={carousel.handleLoadEnd}
            />
          )}
          getItemLayout={(_data, index) => ({
            index,
            length: width,
            offset: padding + index * width,
          })}
          initialNumToRender={initialIndex < WINDOW ? WINDOW : initialIndex + 6}
          windowSize={WINDOW}
          onScroll={carousel.handleAnimatedScroll}
          scrollEventThrottle={timings.time66}
          onLayout={carousel.handleLayout}
          scrollsToTop={false}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={{ height, paddingHorizontal: padding }}
          testID={appTestIDs.PDP.productCarouselList}
        />
      </ScrollPriority>
    </View>
  );
}

type ProductCarouselItemProps = {
  product: ProductSummary;
  index: number;
  layout: CarouselLayout;
  style: object | undefined;
  onPress: (index: number, product: ProductSummary) => void;
  onLoadEnd: (index: number) => void;
};

function ProductCarouselItem({
  product,
  index,
  layout: { width, height },
  style,
  onPress,
  onLoadEnd,
}: ProductCarouselItemProps) {
  const [isLoaded, setIsLoaded] = useState(false);
  const [image] = product.images;
  return (
    <Touchable
      accessibilityLabel={product.name}
      // The Tab key skips the products. If it stopped at each one, the page would show them one after the
      // other.
      tabIndex={-1}
      onPress={() => onPress(index, product)}
      testID={appTestIDs.PDP.productCarouselItem(index)}
      style={[styles.item, { width, height }, style]}
    >
      {image ? (
        <CloudinaryImage
          imgSrc={image}
          variant={EImageVariant.ROULETTE_CELL}
          resizeMode="contain"
          onLoadEnd={() => {
            setIsLoaded(true);
            onLoadEnd(index);
          }}
          style={[styles.picture, !isLoaded && styles.waiting]}
        />
      ) : null}
    </Touchable>
  );
}

const styles = createStyles({
  item: { paddingHorizontal: 1 },
  picture: { flex: 1 },
  waiting: { backgroundColor: '$backgroundColorContainer' },
});
