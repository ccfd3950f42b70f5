import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import type { ProductSummary } from '../../../data/products/productSummary';
import { absoluteFill, createStyles } from '../../../ui/createStyles';
import { EImageVariant } from '../../../ui/images/imageVariants';
import { ProductPicture } from '../gallery/ProductPicture';

/** How many products on each side of the shown one load their large picture. */
const NEAR = 2;

type ProductCarouselGalleryProps = {
  products: readonly ProductSummary[];
  animatedCarouselIndex: SharedValue<number>;
  animatedImageOverlay: SharedValue<boolean>;
};

/**
 * While the carousel moves, covers the gallery with the first picture of the product in the middle. The
 * gallery itself changes once the carousel has stopped.
 */
export function ProductCarouselGallery({
  products,
  animatedCarouselIndex,
  animatedImageOverlay,
}: ProductCarouselGalleryProps) {
  const [height, setHeight] = useState(0);
  const [centre, setCentre] = useState(0);
  useAnimatedReaction(
    () => animatedCarouselIndex.get(),
    (index, last) => {
      if (index !== last) scheduleOnRN(setCentre, index);
    },
  );
  const style = useAnimatedStyle(() => {
    const isUp = animatedImageOverlay.get();
    return { opacity: isUp ? 1 : 0, pointerEvents: isUp ? 'auto' : 'none' };
  });
  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    if (height === 0) setHeight(nativeEvent.layout.height);
  };
  return (
    <Animated.View aria-hidden onLayout={handleLayout} style={[styles.overlay, style]}>
      {height > 0
        ? products.map(({ images: [image] }, index) =>
            image ? (
              <Page
                key={index}
                index={index}
                src={image}
                height={height}
                isWanted={Math.abs(index - centre) <= NEAR}
                animatedCarouselIndex={animatedCarouselIndex}
              />
            ) : null,
          )
        : null}
    </Animated.View>
  );
}

type PageProps = {
  index: number;
  src: string;
  height: number;
  isWanted: boolean;
  animatedCarouselIndex: SharedValue<number>;
};

function Page({ index, src, height, isWanted, animatedCarouselIndex }: PageProps) {
  const style = useAnimatedStyle(() => ({
    opacity: animatedCarouselIndex.get() === index ? 1 : 0,
  }));
  return (
    <Animated.View style={[styles.page, style]}>
      <ProductPicture
        src={src}
        height={height}
        // The carousel has already loaded the picture in this size.
        sketch={EImageVariant.ROULETTE_CELL}
        hasIndicator={false}
        isWanted={isWanted}
      />
    </Animated.View>
  );
}

const styles = createStyles({
  overlay: { ...absoluteFill, backgroundColor: '$backgroundColorDefault' },
  page: { ...absoluteFill },
});
