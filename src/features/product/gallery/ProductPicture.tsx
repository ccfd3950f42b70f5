import { useState } from 'react';
import { Platform, View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { useTranslation } from '../../../i18n/useTranslation';
import { absoluteFill, createStyles } from '../../../ui/createStyles';
import { LoadingIndicator } from '../../../ui/feedback/LoadingIndicator';
import { CloudinaryImage } from '../../../ui/images/CloudinaryImage';
import type { ImagePriority } from '../../../ui/images/imageContract';
import { EImageVariant, PORTRAIT_RATIO } from '../../../ui/images/imageVariants';
import { useDimensions } from '../../../ui/layout/useDimensions';
import { styleVariables } from '../../../ui/styleVariables';

const { $unit, $containerPadding } = styleVariables;
const ANDROID_GAP = Platform.OS === 'android' ? $unit * 2 : 0;

type ProductPictureProps = {
  src: string;
  /** The height of the space for the picture. */
  height: number;
  /** A smaller size that the phone has already loaded. It is shown until the large picture is there. */
  sketch?: EImageVariant;
  /** Shows a loading indicator until the large picture is there. */
  hasIndicator?: boolean;
  /** The large picture is loaded only if this is true. */
  isWanted?: boolean;
  priority?: ImagePriority;
  onLoadEnd?: () => void;
  testID?: string;
};

/** A picture of a product, as large as the page allows. */
export function ProductPicture({
  src,
  height,
  sketch,
  hasIndicator = true,
  isWanted = true,
  priority,
  onLoadEnd,
  testID,
}: ProductPictureProps) {
  const { t } = useTranslation();
  const { statusBarHeight } = useDimensions();
  const { width } = useSafeAreaFrame();
  const [loadedSrc, setLoadedSrc] = useState<string>();
  const top = statusBarHeight + ANDROID_GAP;
  const sketchHeight = Math.min(height - top, (width - $containerPadding * 2) * PORTRAIT_RATIO);
  return (
    <View style={[styles.place, { paddingTop: top }]}>
      <View style={[styles.behind, { top }]}>
        {!hasIndicator || loadedSrc === src ? null : (
          <LoadingIndicator
            label={t('activityIndicator.loading')}
            isAnnounced={false}
            style={styles.indicator}
          />
        )}
        {sketch ? (
          // The small picture stays, because the large one may become visible only a moment after
          // `onLoadEnd`.
          <CloudinaryImage
            imgSrc={src}
            variant={sketch}
            priority="high"
            style={{ width: sketchHeight / PORTRAIT_RATIO, height: sketchHeight }}
          />
        ) : null}
      </View>
      <CloudinaryImage
        imgSrc={isWanted ? src : undefined}
        variant={EImageVariant.PRODUCT_DETAIL}
        resizeMode="contain"
        priority={priority}
        onLoadEnd={() => {
          setLoadedSrc(src);
          onLoadEnd?.();
        }}
        testID={testID}
        style={styles.picture}
      />
    </View>
  );
}

const styles = createStyles({
  place: { flex: 1 },
  picture: { flex: 1, marginHorizontal: '$containerPadding' },
  behind: { ...absoluteFill, alignItems: 'center', justifyContent: 'center' },
  indicator: { ...absoluteFill },
});
