import { useEffect, useState } from 'react';
import { Image as NativeImage, View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import type { Measurement } from '../../../data/sizes/sizeChart';
import { useTranslation } from '../../../i18n/useTranslation';
import { absoluteFill, createStyles } from '../../../ui/createStyles';
import { LoadingIndicator } from '../../../ui/feedback/LoadingIndicator';
import { Image } from '../../../ui/images/Image';
import { styleVariables } from '../../../ui/styleVariables';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import { type EUnits, formatLength } from '../measurements';
import { getMarkPosition, type PictureSize } from './sizeGuide';

const { $unit } = styleVariables;

/** The picture's size. Undefined until it is known, or if the picture can't be loaded. */
const usePictureSize = (address: string): PictureSize | undefined => {
  const [size, setSize] = useState<PictureSize>();
  useEffect(() => {
    let isWanted = true;
    NativeImage.getSize(
      address,
      (width, height) => isWanted && width > 0 && setSize({ width, height }),
      () => {},
    );
    return () => {
      isWanted = false;
    };
  }, [address]);
  return size;
};

type SizeGuideImageProps = {
  guideImage: string;
  measurements: readonly Measurement[];
  /** The size whose measurements are written on the picture. */
  size: string;
  unit: EUnits;
};

/** A picture of the garment. Each measurement is written where it is taken. */
export function SizeGuideImage({ guideImage, measurements, size, unit }: SizeGuideImageProps) {
  const { t } = useTranslation();
  const frame = useSafeAreaFrame();
  const pictureSize = usePictureSize(guideImage);
  const [isLoaded, setIsLoaded] = useState(false);
  const width = frame.width - $unit * 6;

  return (
    <View style={styles.container}>
      {pictureSize ? (
        <View style={{ width, height: (width * pictureSize.height) / pictureSize.width }}>
          <Image
            source={{ uri: guideImage }}
            resizeMode="stretch"
            onLoadEnd={() => setIsLoaded(true)}
            testID={appTestIDs.SizeGuide.sizeChartImage}
            style={styles.picture}
          />
          {isLoaded
            ? measurements.map(({ name, position, sizes }) => {
                const length = sizes?.find((one) => one.name === size);
                const text = length && formatLength(length, unit, t);
                if (!text || !position) return null;
                const { left, top } = getMarkPosition(position, pictureSize);
                return (
                  <View key={name} style={[styles.mark, { left: `${left}%`, top: `${top}%` }]}>
                    <Typography numberOfLines={1} style={styles.markText}>
                      {text}
                    </Typography>
                  </View>
                );
              })
            : null}
        </View>
      ) : null}
      {pictureSize && !isLoaded ? <LoadingIndicator style={styles.waiting} /> : null}
    </View>
  );
}

const styles = createStyles({
  container: { minHeight: '$unit * 51' },
  picture: { flex: 1 },
  mark: {
    position: 'absolute',
    minWidth: '$unit * 9',
    paddingHorizontal: '$unit * 0.5',
    backgroundColor: '$backgroundColorDefault',
  },
  markText: { textAlign: 'center' },
  waiting: { ...absoluteFill },
});
