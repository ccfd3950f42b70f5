import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { absoluteFill, createStyles } from '../../../ui/createStyles';
import { EImageVariant } from '../../../ui/images/imageVariants';
import { appTestIDs } from '../../../ui/testIDs';
import { getOffset } from './galleryTrack';
import { ProductPicture } from './ProductPicture';
import type { Gallery } from './useGallery';
import { getCentreShift } from './zoom';

type ProductGalleryImageProps = {
  gallery: Gallery;
  index: number;
  src: string;
  /** Whether to load the picture. The first picture loads at once, and the others wait for it. */
  isWanted: boolean;
  onLoadEnd: () => void;
};

/** One picture of the gallery, at its place in the endless row. */
export function ProductGalleryImage({
  gallery,
  index,
  src,
  isWanted,
  onLoadEnd,
}: ProductGalleryImageProps) {
  const { frame, count, height, position, zoom, zoomedIndex, imageHeight, currentIndex } = gallery;

  const placeStyle = useAnimatedStyle(() => {
    const offset = getOffset(index, position.get(), count);
    return {
      opacity: Math.abs(offset) < 1 ? 1 : 0,
      transform: [{ translateY: offset * height.get() }],
    };
  });
  const zoomStyle = useAnimatedStyle(() => {
    if (zoomedIndex.get() !== index) return { transform: [] };
    const { x, y } = getCentreShift(zoom.get(), { width: frame.width, height: height.get() });
    return { transform: [{ translateX: x }, { translateY: y }, { scale: zoom.get().scale }] };
  });

  return (
    <Animated.View aria-hidden={index !== currentIndex} style={[styles.place, placeStyle]}>
      <Animated.View style={[styles.zoomed, zoomStyle]}>
        <ProductPicture
          src={src}
          height={imageHeight}
          // Most lists have already loaded the first picture in this size.
          sketch={index === 0 ? EImageVariant.MEDIUM_PRODUCT_CARD : undefined}
          isWanted={isWanted}
          // Pictures load before they become visible, because a swipe is faster than any download.
          priority="high"
          onLoadEnd={onLoadEnd}
          testID={appTestIDs.PDP.productImageLink(index)}
        />
      </Animated.View>
    </Animated.View>
  );
}

const styles = createStyles({ place: { ...absoluteFill }, zoomed: { flex: 1 } });
