import { useState } from 'react';
import { Platform, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { useTranslation } from '../../../i18n/useTranslation';
import { absoluteFill, createStyles } from '../../../ui/createStyles';
import { LoadingIndicator } from '../../../ui/feedback/LoadingIndicator';
import { CloudinaryImage } from '../../../ui/images/CloudinaryImage';
import { EImageVariant, PORTRAIT_RATIO } from '../../../ui/images/imageVariants';
import { useDimensions } from '../../../ui/layout/useDimensions';
import { styleVariables } from '../../../ui/styleVariables';
import { appTestIDs } from '../../../ui/testIDs';
import { getOffset } from './galleryTrack';
import type { Gallery } from './useGallery';
import { getCentreShift } from './zoom';

const { $unit, $containerPadding } = styleVariables;
const ANDROID_GAP = Platform.OS === 'android' ? $unit * 2 : 0;

type ProductGalleryImageProps = {
  gallery: Gallery;
  index: number;
  src: string;
  onLoadEnd: () => void;
};

/** One picture of the gallery, in its place on the way round. */
export function ProductGalleryImage({ gallery, index, src, onLoadEnd }: ProductGalleryImageProps) {
  const { t } = useTranslation();
  const { statusBarHeight } = useDimensions();
  const [isLoaded, setIsLoaded] = useState(false);
  const { frame, count, height, position, zoom, zoomedIndex, imageHeight } = gallery;
  const top = statusBarHeight + ANDROID_GAP;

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

  const handleLoadEnd = () => {
    setIsLoaded(true);
    onLoadEnd();
  };

  const boxWidth = frame.width - $containerPadding * 2;
  const sketchHeight = Math.min(imageHeight - top, boxWidth * PORTRAIT_RATIO);
  const sketchSize = { width: sketchHeight / PORTRAIT_RATIO, height: sketchHeight };
  return (
    <Animated.View aria-hidden={index !== gallery.currentIndex} style={[styles.place, placeStyle]}>
      <Animated.View style={[styles.picture, { paddingTop: top }, zoomStyle]}>
        {isLoaded ? null : (
          <View style={[styles.waiting, { top }]}>
            <LoadingIndicator label={t('activityIndicator.loading')} style={styles.indicator} />
            {index === 0 ? (
              // What lists show of the product is there already; the fine picture takes its place.
              <CloudinaryImage
                imgSrc={src}
                variant={EImageVariant.MEDIUM_PRODUCT_CARD}
                priority="high"
                style={sketchSize}
              />
            ) : null}
          </View>
        )}
        <CloudinaryImage
          imgSrc={src}
          variant={EImageVariant.PRODUCT_DETAIL}
          resizeMode="contain"
          priority={index === 0 ? 'high' : 'normal'}
          onLoadEnd={handleLoadEnd}
          testID={appTestIDs.PDP.productImageLink(index)}
          style={styles.image}
        />
      </Animated.View>
    </Animated.View>
  );
}

const styles = createStyles({
  place: { ...absoluteFill },
  picture: { flex: 1 },
  image: { flex: 1, marginHorizontal: '$containerPadding' },
  waiting: { ...absoluteFill, alignItems: 'center', justifyContent: 'center' },
  indicator: { ...absoluteFill },
});
