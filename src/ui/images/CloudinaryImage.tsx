import { View } from 'react-native';

import { Image } from './Image';
import type { ImageProps } from './imageContract';
import { type CloudinaryImageRequest, useCloudinaryImage } from './useCloudinaryImage';

type CloudinaryImageProps = Omit<ImageProps, 'source'> &
  Omit<CloudinaryImageRequest, 'imgSrc'> & { imgSrc?: string };

/** A product image, requested in the size for its `variant`. Without `imgSrc`, its space stays empty. */
export function CloudinaryImage({ imgSrc, ...props }: CloudinaryImageProps) {
  return imgSrc ? <LoadedImage {...props} imgSrc={imgSrc} /> : <View style={props.style} />;
}

function LoadedImage({
  imgSrc,
  variant,
  priority,
  onLoadStart,
  onLoad,
  onError,
  ...imageProps
}: Omit<ImageProps, 'source'> & CloudinaryImageRequest) {
  const { source, handleLoadStart, handleLoad, handleError } = useCloudinaryImage({
    imgSrc,
    variant,
    priority,
    onLoadStart,
    onLoad,
    onError,
  });
  return (
    <Image
      {...imageProps}
      source={source}
      onLoadStart={handleLoadStart}
      onLoad={handleLoad}
      onError={handleError}
    />
  );
}
