import { type SyntheticEvent, useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';

import type { ImageProps } from './imageContract';

const objectFits = {
  contain: 'contain',
  cover: 'cover',
  stretch: 'fill',
  center: 'scale-down',
} as const;

/**
 * A plain `img`, because `expo-image` is too slow for a list of products. Browsers send the `Referer` header
 * by themselves.
 */
export function Image({
  source,
  resizeMode = 'cover',
  onLoadStart,
  onLoad,
  onError,
  onLoadEnd,
  ...props
}: ImageProps) {
  return (
    <View {...props}>
      {source?.uri ? (
        <Picture
          // A new element for each image: otherwise the old image would stay until the new one has loaded.
          key={source.uri}
          source={source}
          resizeMode={resizeMode}
          onLoadStart={onLoadStart}
          onLoad={onLoad}
          onError={onError}
          onLoadEnd={onLoadEnd}
        />
      ) : null}
    </View>
  );
}

type PictureProps = Pick<ImageProps, 'onLoadStart' | 'onLoad' | 'onError' | 'onLoadEnd'> &
  Required<Pick<ImageProps, 'source' | 'resizeMode'>>;

function Picture({ source, resizeMode, onLoadStart, onLoad, onError, onLoadEnd }: PictureProps) {
  const start = useEffectEvent(() => onLoadStart?.());
  useEffect(() => start(), []);

  const isFirst = source.priority === 'high';

  const handleLoad = ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
    const { naturalWidth: width, naturalHeight: height } = currentTarget;
    onLoad?.({ width, height, cacheType: 'none' });
    onLoadEnd?.();
  };
  const handleError = () => {
    onError?.({ message: `Failed to load ${source.uri}`, type: 'ImageLoadError' });
    onLoadEnd?.();
  };

  return (
    <img
      alt=""
      src={source.uri}
      decoding="async"
      draggable={false}
      fetchPriority={isFirst ? 'high' : 'auto'}
      // `lazy` requests an image one frame after its row is rendered, which keeps scrolling smooth.
      loading={isFirst ? 'eager' : 'lazy'}
      onLoad={handleLoad}
      onError={handleError}
      style={{ width: '100%', height: '100%', objectFit: objectFits[resizeMode] }}
    />
  );
}
