import { Image as FastImage, type ImageContentFit } from 'expo-image';

import type { ImageProps } from './imageContract';

const contentFits: Record<NonNullable<ImageProps['resizeMode']>, ImageContentFit> = {
  contain: 'contain',
  cover: 'cover',
  stretch: 'fill',
  center: 'scale-down',
};

/** For all images from the network. If `source` changes, `recyclingKey` removes the old image at once. */
export function Image({ source, resizeMode = 'cover', onLoad, onError, ...props }: ImageProps) {
  return (
    <FastImage
      {...props}
      source={source && { uri: source.uri, headers: source.headers }}
      priority={source?.priority}
      recyclingKey={source?.uri}
      contentFit={contentFits[resizeMode]}
      onLoad={
        onLoad &&
        (({ cacheType, source: { width, height } }) => onLoad({ cacheType, width, height }))
      }
      onError={onError && (({ error }) => onError({ message: error, type: 'ImageLoadError' }))}
    />
  );
}
