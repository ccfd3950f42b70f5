import { type StyleProp, View, type ViewStyle } from 'react-native';

import { createStyles } from '../createStyles';
import { Skeleton } from '../feedback/Skeleton';
import { Image } from '../images/Image';
import type { ImageProps } from '../images/imageContract';
import type { EProductImageSize, ImageSize } from './cardSizes';
import { useProductImageSize } from './useProductImageSize';

export type ProductImageProps = Omit<ImageProps, 'style' | 'resizeMode'> & {
  size: EProductImageSize | ImageSize;
  loading?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

/** The image of a card. While it is loading, a grey block of the same size. */
export function ProductImage({
  size,
  loading = false,
  contentContainerStyle,
  testID,
  ...imageProps
}: ProductImageProps) {
  const imageSize = useProductImageSize(size);
  return (
    <View testID={testID} style={contentContainerStyle}>
      {loading ? (
        <Skeleton width={imageSize.width} height={imageSize.height} style={styles.skeleton} />
      ) : (
        <Image {...imageProps} resizeMode="contain" style={imageSize} />
      )}
    </View>
  );
}

const styles = createStyles({ skeleton: { alignSelf: 'center' } });
